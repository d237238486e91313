/** SVG from elsewhere, filling its parent. As a picture it runs no script and loads nothing. */
export const SvgImage = ({ base64 }: { base64: string }) => (
  <img alt="" src={`data:image/svg+xml;base64,${base64}`} style={{ width: '100%', height: '100%' }} />
);
