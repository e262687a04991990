import { keepTypedText } from './keep-typed-text';

it('tells forms of the passwords that Safari has emptied, and of no other', async () => {
  document.body.innerHTML = '<input type="password" value="Secret" /><input type="password" />';
  const heard: Event[] = [];
  document.body.addEventListener('input', (event) => heard.push(event), true);
  keepTypedText(document);
  const [typed] = document.querySelectorAll('input');

  window.dispatchEvent(new PageTransitionEvent('pagehide'));
  typed.value = '';
  window.dispatchEvent(new PageTransitionEvent('pageshow', { persisted: true }));
  await vi.waitFor(() => expect(heard).not.toEqual([]));
  expect(heard.map(({ target }) => target)).toEqual([typed]);
});
