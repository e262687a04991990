import type { BrowserContext } from '@playwright/test';

/**
 * The texts of all documents that the pages of a test make for the browser, PDFs among them, in their
 * order. Not every Chromium has a viewer whose tab a test could look for. Call it before the page opens.
 */
export async function openedDocuments(context: BrowserContext): Promise<string[]> {
  const texts: string[] = [];
  await context.exposeFunction('keepDocument', (text: string) => texts.push(text));
  await context.addInitScript(() => {
    const { keepDocument } = window as unknown as { keepDocument: (text: string) => void };
    const createAddress = URL.createObjectURL.bind(URL);
    URL.createObjectURL = (source) => {
      if (source instanceof Blob) void source.text().then(keepDocument);
      return createAddress(source);
    };
  });
  return texts;
}
