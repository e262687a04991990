export interface ModalButton {
  /** Translation key of the label. */
  text: string;
  class: string;
  func: () => unknown;
}

/** A popup of the application; title and body are translation keys, whose texts may hold HTML. */
export interface ModalProps {
  modalId?: string;
  modalClass?: string;
  modalTitle?: string;
  modalContent?: string;
  modalBtns?: ModalButton[];
}
