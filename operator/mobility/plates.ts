const bare = (plate: string) => plate.replace(/[ -]/g, '');

export const isPlate = (plate: string) => /^[\p{Lu}\d]{3,10}$/u.test(bare(plate));

/** Blanks and dashes tell no two cars apart. */
export const isSamePlate = (one: string, other: string) => bare(one) === bare(other);
