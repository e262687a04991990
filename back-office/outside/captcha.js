/*
 * Stands in for the captcha service's script, with its usual interface:
 * captcha.js?onload=NAME&render=explicit&hl=fr, then grecaptcha.render(element, options).
 */
(() => {
  // `document.currentScript` is set only while the script itself runs, so the address is read now,
  // not in a callback.
  const address = new URL(document.currentScript.src);
  const widgets = [];

  const frameAddress = (language) =>
    new URL(`captcha/frame?hl=${encodeURIComponent(language)}`, address).href;

  window.addEventListener('message', ({ source, data }) => {
    // The sender is recognised by its frame's window, so messages from other windows find no
    // widget and are dropped.
    const widget = widgets.find(({ frame }) => frame.contentWindow === source);
    if (!widget || typeof data !== 'object' || !('captchaAnswer' in data)) return;
    // A null answer becomes an empty text, which below calls `expired-callback` instead of
    // `callback`.
    widget.answer = data.captchaAnswer ?? '';
    // For browser tests, which wait for it.
    widget.frame.dataset.answer = widget.answer;
    if (widget.answer) widget.options.callback?.(widget.answer);
    else widget.options['expired-callback']?.();
  });

  window.grecaptcha = {
    ready: (action) => action(),
    render(element, options) {
      const container = typeof element === 'string' ? document.getElementById(element) : element;
      const frame = document.createElement('iframe');
      frame.title = 'reCAPTCHA';
      frame.width = '304';
      frame.height = '78';
      frame.style.border = '0';
      frame.src = frameAddress(options.hl ?? address.searchParams.get('hl') ?? 'fr');
      container.append(frame);
      // `push` returns the new length, so the first widget gets id 0, which `reset` and
      // `getResponse` take by default.
      return widgets.push({ frame, options, answer: '' }) - 1;
    },
    reset(id = 0) {
      const widget = widgets[id];
      if (!widget) return;
      widget.answer = '';
      // Setting the same address again loads the frame afresh.
      widget.frame.src = `${widget.frame.src}`;
    },
    getResponse: (id = 0) => widgets[id]?.answer ?? '',
  };

  // Comes last, as the page's function may call `grecaptcha` at once. Without `onload` in the
  // address nothing is called.
  window[address.searchParams.get('onload')]?.();
})();
