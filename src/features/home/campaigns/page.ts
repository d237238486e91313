/** The document around a piece of HTML from the operator. Its links never open inside of the frame. */
export const pageAround = (template: string): string =>
  `<!DOCTYPE html><html><head><meta name="viewport" content="width=device-width, initial-scale=1.0 maximum-scale=1.0"><base target="_blank"></head><body>${template}</body></html>`;

const SIGNS: Record<string, string> = { nbsp: ' ', amp: '&', quot: '"', apos: "'", lt: '<', gt: '>' };

/** What the HTML says, for those who can't see it. */
export const wordsOf = (template: string): string =>
  template
    .replace(/<(style|script)\b.*?<\/\1>|<[^>]*>/gis, ' ')
    .replace(/&(\w+);/g, (entity, name) => SIGNS[name] ?? entity)
    .replace(/\s+/g, ' ')
    .trim();
