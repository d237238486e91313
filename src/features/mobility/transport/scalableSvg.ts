/** The size that the ticket operator draws its codes for. */
const CODE_SIZE = 375;

/**
 * Base64 of SVG markup, completed so that it shows as a picture of any size: markup that was made for a web page
 * lacks the namespace and the view box. Nothing for what is no SVG.
 */
export function scalableSvg(base64: string): string | undefined {
  let markup: string;
  try {
    markup = atob(base64);
  } catch {
    return undefined;
  }
  const root = /<svg\b[^>]*>/.exec(markup)?.[0];
  if (!root) return undefined;
  const size = (name: string) => new RegExp(`\\s${name}=["']([\\d.]+)(px)?["']`).exec(root)?.[1] ?? CODE_SIZE;
  const added = [
    /\sxmlns=/.test(root) ? '' : ' xmlns="http://www.w3.org/2000/svg"',
    /\sviewBox=/.test(root) ? '' : ` viewBox="0 0 ${size('width')} ${size('height')}"`,
  ];
  return btoa(markup.replace('<svg', `<svg${added.join('')}`));
}
