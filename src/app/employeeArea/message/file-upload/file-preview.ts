/*
 * Shows a preview inside FilePond's file items: images in an `img`, PDF documents in an `object`,
 * and nothing for other types. The plugin defines both kinds of view once and then hooks into the
 * creation of FilePond's views. When an item has loaded, the route looks it up by id, picks the
 * kind of view by MIME type and appends a child view. That child gets only the id, so it queries
 * the file again and shows it through an object URL.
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
interface FilePond {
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

/** FilePond's plugin that shows pictures and PDF files, as others show films. */
export function filePreview({ addFilter, utils }: FilePond) {
  const picture = utils.createView({
    name: 'image-preview',
    tag: 'img',
    ignoreRect: true,
    create: ({ root, props }: Event) => {
      const image = root.element as HTMLImageElement;
      image.alt = '';
      image.style.maxHeight = `${root.query('GET_IMAGE_PREVIEW_HEIGHT')}px`;
      image.src = URL.createObjectURL(root.query('GET_ITEM', props.id).file);
      // Once the picture has loaded, the URL is no longer needed; until it is revoked, it keeps
      // the file's data alive.
      image.onload = () => URL.revokeObjectURL(image.src);
    },
  });
  const pages = utils.createView({
    name: 'pdf-preview',
    tag: 'object',
    ignoreRect: true,
    create: ({ root, props }: Event) => {
      const { file, fileType, filename } = root.query('GET_ITEM', props.id);
      const viewer = root.element as HTMLObjectElement;
      viewer.type = fileType;
      viewer.ariaLabel = filename;
      // The part after `#` is for the browser's PDF viewer: no toolbar, no side panes, pages
      // fitted to the width.
      viewer.data = `${URL.createObjectURL(file)}#toolbar=0&navpanes=0&view=FitH`;
    },
  });
  const previewOf = (type: string) => {
    if (type.startsWith('image/')) return picture;
    return type === 'application/pdf' ? pages : undefined;
  };

  addFilter('CREATE_VIEW', ({ is, view }) => {
    // The filter runs for other views of FilePond's too, and those have no item to show.
    if (!is('file')) return;
    view.registerWriter(
      utils.createRoute({
        DID_LOAD_ITEM: ({ root, props: { id } }) => {
          const preview = previewOf(root.query('GET_ITEM', id).fileType);
          if (preview) view.appendChildView(view.createChildView(preview, { id }));
        },
      }),
    );
  });

  return { options: { imagePreviewHeight: [300, utils.Type.INT] } };
}
