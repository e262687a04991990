// What the browser's stand-in lacks, and any test may come to need.
Element.prototype.scrollIntoView ??= () => undefined;
