/** Where the text of a slice stands, seen from the ring's centre. */
export interface LabelPlace {
  /** The middle of the slice, in radians clockwise from the top. */
  angle: number;
  isLeft: boolean;
  /** Pixels below the centre. */
  y: number;
}

interface Room {
  radius: number;
  /** What there is for all labels of a side, and what one of them takes. */
  height: number;
  labelHeight: number;
}

/** Each label stands as near to its slice as its neighbours on the same side let it. */
export function placeLabels(
  amounts: number[],
  { radius, height, labelHeight }: Room,
): LabelPlace[] {
  const total = amounts.reduce((sum, amount) => sum + amount, 0);
  let before = 0;
  const places = amounts.map((amount) => {
    const angle = total && ((before + amount / 2) / total) * 2 * Math.PI;
    before += amount;
    return { angle, isLeft: angle >= Math.PI, y: -radius * Math.cos(angle) };
  });

  const lowest = (height - labelHeight) / 2;
  const right = places.filter(({ isLeft }) => !isLeft);
  const left = places.filter(({ isLeft }) => isLeft).reverse();
  for (const topDown of [right, left]) {
    let limit = -lowest;
    for (const place of topDown) {
      place.y = Math.max(place.y, limit);
      limit = place.y + labelHeight;
    }
    limit = lowest;
    for (const place of topDown.reverse()) {
      place.y = Math.min(place.y, limit);
      limit = place.y - labelHeight;
    }
  }
  return places;
}
