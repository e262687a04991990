const emptySlot = '\u00a0';

/**
 * Fits typed text into a pattern in which each no-break space is a place for one accepted
 * character and everything else a fixed separator. The text is filled whole, places without a
 * character included; the caret goes to the first empty place after what stood before it, or, after
 * a backspace, behind the place before that. Letters, as in the numbers of Corsicans, become capitals.
 */
export function fillSlotMask(
  pattern: string,
  accept: RegExp,
  text: string,
  caret: number,
  backspace = false,
): { text: string; caret: number } {
  const slots = [...pattern].flatMap((place, index) => (place === emptySlot ? [index] : []));
  const beforeCaret = fill(pattern, accept, text.slice(0, caret));
  const empty = slots.findIndex((index) => beforeCaret[index] === emptySlot);

  let newCaret = slots[empty];
  if (empty === -1) newCaret = slots[slots.length - 1] + 1;
  else if (backspace && empty > 0) newCaret = slots[empty - 1] + 1;
  return { text: fill(pattern, accept, text), caret: newCaret };
}

function fill(pattern: string, accept: RegExp, text: string): string {
  const accepted = [...text.toUpperCase()].filter((character) => accept.test(character));
  return [...pattern]
    .map((place) => {
      if (place === emptySlot) return accepted.shift() ?? emptySlot;
      if (accepted[0] === place) accepted.shift();
      return place;
    })
    .join('');
}
