import { HtmlFrame } from '../frames/HtmlFrame';

/** SVG from elsewhere, filling its parent. As a picture it runs no script and loads nothing. */
export const SvgImage = ({ base64 }: { base64: string }) => (
  <HtmlFrame
    html={`<meta name="viewport" content="width=device-width"><body style="margin:0"><img style="display:block;width:100vw;height:100vh" src="data:image/svg+xml;base64,${encodeURIComponent(base64)}">`}
  />
);
