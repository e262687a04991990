/*
 * Stands in for the virtual assistant's script. It answers any question with one sentence, in the element
 * that the page names. Without one the real assistant has a button and a window of its own; this one stays
 * out of sight.
 */
(() => {
  const texts = {
    fr: (question) => `Ici l’assistant virtuel répond à « ${question} ».`,
    en: (question) => `Here the virtual assistant answers “${question}”.`,
  };

  class Assistant {
    static current;

    static getInstance() {
      return Assistant.current;
    }

    constructor({ divID, config }) {
      Assistant.current = this;
      this.text = config.endsWith('_EN.xml') ? texts.en : texts.fr;
      this.container = divID ? document.querySelector(divID) : null;
    }

    startChat() {}

    destroy() {
      this.container?.replaceChildren();
    }

    sendInput({ target }) {
      this.sendSearchInput(target);
    }

    sendSearchInput({ value }) {
      this.sendAndScrollTo(value);
    }

    sendAndScrollTo(query) {
      const answer = document.createElement('p');
      answer.textContent = this.text(query.replace(/^tags:/, ''));
      this.container?.replaceChildren(answer);
    }
  }

  window.LivingActor = { Assistant };
})();
