const webAddress =
  /https?:\/\/(?:www\.)?[-a-z0-9@:%._+~#=]{1,256}\.[a-z0-9()]{1,6}\b[-a-z0-9()@:%_+.~#?&/=]*/gi;

/** Turns the web addresses in the text of some HTML into links to a new window; its links stay as they are. */
export function linkAddresses(html: string): string {
  // What a template holds is inert: nothing in it loads or runs.
  const template = document.createElement('template');
  template.innerHTML = html;
  const texts = document.createTreeWalker(template.content, NodeFilter.SHOW_TEXT);
  const found: Text[] = [];
  while (texts.nextNode()) found.push(texts.currentNode as Text);
  found.filter((text) => !text.parentElement?.closest('a')).forEach(linkText);
  return template.innerHTML;
}

function linkText(text: Text): void {
  const parts: Node[] = [];
  let end = 0;
  for (const { 0: found, index } of text.data.matchAll(webAddress)) {
    // What ends the sentence is no part of the address.
    const address = found.replace(/[.,:)]+$/, '');
    const link = document.createElement('a');
    Object.assign(link, { href: address, target: '_blank', className: 'url-link' });
    link.textContent = address;
    parts.push(new Text(text.data.slice(end, index)), link);
    end = index + address.length;
  }
  text.replaceWith(...parts, text.data.slice(end));
}
