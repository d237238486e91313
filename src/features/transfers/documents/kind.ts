export type DocumentKind = 'image' | 'pdf';

/** What a document's file is, by the two texts in which services tell it. Nothing: it can't be shown. */
export function documentKind(type?: string | null, extension?: string | null): DocumentKind | undefined {
  if (/^(application\/)?pdf$/i.test(type ?? '') || /pdf/i.test(extension ?? '')) return 'pdf';
  if (/image|jpg|^png$/i.test(type ?? '') || /image/i.test(extension ?? '')) return 'image';
  return undefined;
}

/** The type under which the file is kept. Whoever draws a picture tells its true format by its content. */
export const mediaType = (kind: DocumentKind, name: string): string =>
  kind === 'pdf'
    ? 'application/pdf'
    : `image/${/\.(png|gif|webp)$/i.exec(name)?.[1].toLowerCase() ?? 'jpeg'}`;
