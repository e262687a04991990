import { beforeEach } from 'vitest';

// What the browser's stand-in lacks, and any test may come to need.
Element.prototype.scrollIntoView ??= () => undefined;

// Test files share a window, in any order: nobody is signed in yet, and the page is empty.
beforeEach(() => {
  document.body.replaceChildren();
  localStorage.clear();
  sessionStorage.clear();
  location.hash = '';
});
