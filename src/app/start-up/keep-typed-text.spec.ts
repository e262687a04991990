import { keepTypedText } from './keep-typed-text';

it('tells forms of the passwords that Safari has emptied, and of no other', async () => {
  document.body.innerHTML = '<input type="password" value="Secret" /><input type="password" />';
  // How often does not count: other test files have started the application in the same window.
  const told = new Set<EventTarget | null>();
  document.body.addEventListener('input', ({ target }) => told.add(target), true);
  keepTypedText(document);
  const [typed] = document.querySelectorAll('input');

  window.dispatchEvent(new PageTransitionEvent('pagehide'));
  typed.value = '';
  window.dispatchEvent(new PageTransitionEvent('pageshow', { persisted: true }));
  await vi.waitFor(() => expect(told.size).toBeGreaterThan(0));
  expect([...told]).toEqual([typed]);
});
