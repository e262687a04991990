/*
 * Shows a preview of images inside FilePond's file items and leaves items of other types alone.
 * The plugin defines one kind of view and hooks into the creation of FilePond's views; when an
 * item has loaded, its MIME type decides whether a child view is appended. The child gets the
 * item's id and reads file and height through queries. The `FilePond` type exported here also
 * describes the API for the plugin that labels PDF previews.
 */
import type { FilePondFile } from 'filepond';

declare module 'filepond' {
  interface FilePondOptions {
    /** In pixels. */
    imagePreviewHeight?: number;
  }
}

/** What a plugin is given of a view of FilePond's. */
interface View {
  element: HTMLElement;
  appendChildView(view: unknown): void;
  createChildView(kind: unknown, props: object): unknown;
  registerWriter(writer: unknown): void;
  query(name: 'GET_ITEM', id: string): FilePondFile;
  query(name: 'GET_IMAGE_PREVIEW_HEIGHT'): number;
}

interface Event {
  root: View;
  props: { id: string };
}

/** What a plugin is given of FilePond. */
export interface FilePond {
  addFilter(
    name: 'CREATE_VIEW',
    filter: (api: { is(name: string): boolean; view: View }) => void,
  ): void;
  utils: {
    Type: { INT: string };
    createView(view: object): unknown;
    createRoute(handlers: Record<string, (event: Event) => void>): unknown;
  };
}

/** FilePond's plugin that shows pictures, as others show films and PDF files. */
export function imagePreview({ addFilter, utils }: FilePond) {
  const preview = utils.createView({
    name: 'image-preview',
    tag: 'img',
    ignoreRect: true,
    create: ({ root, props }: Event) => {
      const image = root.element as HTMLImageElement;
      image.alt = '';
      image.style.maxHeight = `${root.query('GET_IMAGE_PREVIEW_HEIGHT')}px`;
      image.src = URL.createObjectURL(root.query('GET_ITEM', props.id).file);
      // Frees the file's data once the picture has been loaded from it.
      image.onload = () => URL.revokeObjectURL(image.src);
    },
  });

  addFilter('CREATE_VIEW', ({ is, view }) => {
    if (!is('file')) return;
    view.registerWriter(
      utils.createRoute({
        DID_LOAD_ITEM: ({ root, props: { id } }) => {
          // Tested by prefix, so "image/png" passes and "application/pdf" ends here.
          if (!root.query('GET_ITEM', id).fileType.startsWith('image/')) return;
          view.appendChildView(view.createChildView(preview, { id }));
        },
      }),
    );
  });

  return { options: { imagePreviewHeight: [300, utils.Type.INT] } };
}
