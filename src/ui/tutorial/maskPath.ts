interface Point {
  x: number;
  y: number;
}

/** The whole canvas with a rounded hole around the element; filled by the even-odd rule. */
export function walkthroughMaskPath({
  position,
  size,
  canvasSize,
  padding = 5,
  radius: r = 15,
}: {
  position: Point;
  size: Point;
  canvasSize: Point;
  padding?: number;
  radius?: number;
}): string {
  const [left, top] = [position.x - padding, position.y - padding];
  const [right, bottom] = [position.x + size.x + padding, position.y + size.y + padding];
  const corner = (x: number, y: number) => `a${r},${r} 0 0 1 ${x},${y}`;
  return [
    `M0,0H${canvasSize.x}V${canvasSize.y}H0V0Z`,
    `M${left},${top + r}${corner(r, -r)}H${right - r}${corner(r, r)}`,
    `V${bottom - r}${corner(-r, r)}H${left + r}${corner(-r, -r)}V${top + r}Z`,
  ].join('');
}
