const largestSize = 10 * 1024 * 1024;

/** Translation key of why a file is not taken; empty for one that is. `accepted` judges its name. */
export function refusalOf({ name, size }: File, accepted: RegExp): string {
  if (!accepted.test(name)) {
    return 'membership.stepValidation.attachment.extension.errorMessage';
  }
  return size > largestSize ? 'membership.stepValidation.attachment.size.errorMessage' : '';
}
