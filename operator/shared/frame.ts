/*
 * Builds the HTML pages that the operator shows in a browser. `frame` puts a title, the shared
 * style and the content into one whole page, and `notice` uses it for a heading with a short text.
 * Content made with `html` goes in as markup, while plain strings are escaped.
 */
import { html, raw } from 'hono/html';

/**
 * Taken from `html` itself, so it covers the escaped string as well as the promise that hono gives
 * when a part is asynchronous. A plain string doesn't fit, which makes callers use the template.
 */
export type Html = ReturnType<typeof html>;

/**
 * `frame` inserts this through `raw`, unescaped, so it must stay a constant that holds nothing
 * from a request. `light-dark` gives its first colour in light mode and its second in dark mode,
 * and needs the `color-scheme` with both.
 */
const STYLE = `
  :root { color-scheme: light dark; --line: light-dark(#dcdfe8, #3a3d4a); --soft: light-dark(#666c7d, #a5a9b8);
    --card: light-dark(#fff, #22242e); --main: light-dark(#00707a, #4cc4cc); --on-main: light-dark(#fff, #10222a); }
  * { box-sizing: border-box; }
  body { margin: 0; padding: 20px 16px 48px; background: light-dark(#f4f5f9, #16171d); color: light-dark(#23252f, #eceef5);
    font: 16px/1.5 system-ui, sans-serif; }
  main { max-width: 640px; margin: 0 auto; }
  h1 { font-size: 24px; line-height: 1.25; margin: 8px 0 4px; } h2 { font-size: 18px; margin: 32px 0 8px; }
  p { margin: 4px 0; } a { color: var(--main); }
  .soft { color: var(--soft); font-size: 14px; }
  .card { background: var(--card); border: 1px solid var(--line); border-radius: 12px; padding: 12px 16px; margin: 8px 0;
    overflow-wrap: anywhere; }
  .row { display: flex; flex-wrap: wrap; gap: 8px; align-items: center; justify-content: space-between; }
  .row.start { justify-content: start; }
  .links p { margin: 0; } .links a { display: block; padding: 10px 0; }
  form { margin: 4px 0; }
  button { font: inherit; font-weight: 600; min-height: 44px; padding: 8px 20px; border-radius: 22px; cursor: pointer;
    border: 2px solid var(--main); background: var(--main); color: var(--on-main); }
  button.second { background: transparent; color: var(--main); }
  button:focus-visible, a:focus-visible { outline: 3px solid var(--soft); outline-offset: 2px; }
  input { font: inherit; min-height: 44px; padding: 8px 12px; border: 1px solid var(--line); border-radius: 8px; width: 100%; }
  .big { font-size: 32px; font-weight: 700; margin: 12px 0; }
`;

/** Every page of the operator. Whatever is put into the template is escaped. */
export const frame = (title: string, content: Html | Html[]) =>
  html`<!doctype html>
<html>
  <head>
    <meta charset="utf-8" />
    <meta name="viewport" content="width=device-width, initial-scale=1" />
    <title>${title}</title>
    <style>${raw(STYLE)}</style>
  </head>
  <body><main>${content}</main></body>
</html>`;

/**
 * The title serves both the browser's tab and the heading. Both arguments are escaped, so markup
 * in them shows as text.
 */
export const notice = (title: string, text: string) => frame(title, html`<h1>${title}</h1><p>${text}</p>`);

/**
 * Expects digits without a plus. "48500000001" becomes "+48 500 000 001"; a number that isn't 48
 * with nine digits behind it only gets the plus, ungrouped.
 */
export const phoneText = (digits: string) =>
  `+${digits.replace(/^(48)(\d{3})(\d{3})(\d{3})$/, '$1 $2 $3 $4')}`;
