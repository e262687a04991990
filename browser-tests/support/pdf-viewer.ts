import type { Page } from '@playwright/test';

/**
 * Says whether the browser can show PDF files: if not, documents are saved, in place of a tab of their own.
 * Call it before the page opens.
 */
export async function setPdfViewer(page: Page, isThere: boolean): Promise<void> {
  await page.addInitScript(
    (value) => Object.defineProperty(navigator, 'pdfViewerEnabled', { value }),
    isThere,
  );
}
