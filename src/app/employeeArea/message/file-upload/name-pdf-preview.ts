import type { FilePond } from './image-preview';

/** FilePond's plugin that tells screen readers which file a PDF preview shows. */
export function namePdfPreview({ addFilter, utils }: FilePond) {
  addFilter('CREATE_VIEW', ({ is, view }) => {
    if (!is('file')) return;
    view.registerWriter(
      utils.createRoute({
        DID_PDF_PREVIEW_CONTAINER_CREATE: ({ root, props: { id } }) =>
          root.element
            .querySelector('object')
            ?.setAttribute('aria-label', root.query('GET_ITEM', id).filename),
      }),
    );
  });
  return {};
}
