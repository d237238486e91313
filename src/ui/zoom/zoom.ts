/** Measured from the middle of the box. */
export interface Point {
  x: number;
  y: number;
}

export interface Size {
  width: number;
  height: number;
}

/** How much larger than whole the picture is, and where its middle lies. */
export interface Zoom extends Point {
  scale: number;
}

/** Where the fingers are: their middle, and how far two are apart. */
export interface Grip extends Point {
  spread?: number;
}

export const WHOLE: Zoom = { scale: 1, x: 0, y: 0 };
export const LARGEST = 6;

const between = (least: number, most: number, value: number) => Math.min(most, Math.max(least, value));

/** At another scale, with what lay under one point now under the other. */
export function zoomed(zoom: Zoom, wanted: number, from: Point = WHOLE, to = from): Zoom {
  const scale = between(1, LARGEST, wanted);
  const growth = scale / zoom.scale;
  return { scale, x: to.x - (from.x - zoom.x) * growth, y: to.y - (from.y - zoom.y) * growth };
}

/** The picture stays under the fingers that hold it. */
export const followed = (zoom: Zoom, from: Grip, to: Grip): Zoom =>
  zoomed(zoom, from.spread && to.spread ? (zoom.scale * to.spread) / from.spread : zoom.scale, from, to);

/** No edge of the picture comes further into the box than it must. */
export function keptInside({ scale, x, y }: Zoom, picture: Size, box: Size): Zoom {
  const fit = Math.min(box.width / picture.width, box.height / picture.height) || 0;
  const within = (place: number, side: keyof Size) => {
    const room = (picture[side] * fit * scale - box[side]) / 2;
    return room > 0 ? between(-room, room, place) : 0;
  };
  return { scale, x: within(x, 'width'), y: within(y, 'height') };
}
