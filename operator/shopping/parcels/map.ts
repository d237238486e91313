/*
 * Serves one page with a drawn map of parcel lockers, meant to sit inside the app's web view or a
 * frame. The server renders every city as its own section, with all but the first hidden, and the
 * page's script then switches between them and posts the picked locker to its host. Script and
 * markup are tied by position and by data attributes, so they have to change together.
 */
import { html, raw } from 'hono/html';
import { frame } from '../../shared/frame';
import { language, type Operator } from '../../shared/http';
import { CITIES } from './lockers';

const texts = {
  pl: { title: 'Automaty paczkowe', city: 'Miasto' },
  en: { title: 'Parcel lockers', city: 'City' },
};

/**
 * The pins are moved back by half their own size, so a locker's x and y mark the middle of its
 * button. Sections get no display value here, since one would override the hidden attribute by
 * which the script switches cities.
 */
const STYLE = `
  body { overflow: hidden; background: #eef0e6; color: #23252f; color-scheme: light; }
  section, svg { position: absolute; inset: 0; width: 100%; height: 100%; }
  select { position: absolute; z-index: 1; inset: 10px 10px auto; width: calc(100% - 20px); height: 44px; padding: 0 12px;
    font: inherit; font-weight: 600; color: inherit; background: #fff; border: 0; border-radius: 10px; box-shadow: 0 1px 6px #0004; }
  section button { position: absolute; translate: -50% -50%; padding: 4px 10px; border: 2px solid #fff; border-radius: 10px;
    font-size: 13px; line-height: 1.3; white-space: nowrap; background: #ffcb04; color: inherit; box-shadow: 0 2px 6px #0005; }
  section button::after { content: ''; position: absolute; z-index: -1; left: calc(50% - 6px); bottom: -7px; width: 12px; height: 12px;
    rotate: 45deg; background: inherit; }
  section button[aria-pressed=true] { background: #23252f; color: #fff; }
  small { display: block; font-size: 11px; font-weight: 400; }
`;

/** Shows the city in which the phone is, unless the user has chosen one, and tells the app of every pick. */
const SCRIPT = `
  const choice = document.querySelector('select');
  const cities = [...document.querySelectorAll('section')];
  const show = () => cities.forEach((city, place) => (city.hidden = place !== choice.selectedIndex));
  let isTouched = false;
  choice.onchange = () => {
    isTouched = true;
    show();
  };
  navigator.geolocation?.getCurrentPosition(({ coords }) => {
    if (isTouched) return;
    const ways = cities.map(({ dataset }) => Math.hypot(dataset.north - coords.latitude, dataset.east - coords.longitude));
    choice.selectedIndex = ways.indexOf(Math.min(...ways));
    show();
  });
  const pins = document.querySelectorAll('button');
  for (const pin of pins)
    pin.onclick = () => {
      isTouched = true;
      for (const other of pins) other.setAttribute('aria-pressed', other === pin);
      if (window.ReactNativeWebView) ReactNativeWebView.postMessage(pin.value);
      else parent.postMessage(pin.value, '*');
    };
`;

/** A park, a river and streets, turned another way for every city. */
const drawing = (turn: number) =>
  html`<svg viewBox="0 0 320 500" preserveAspectRatio="xMidYMid slice" aria-hidden="true">
    <g transform="rotate(${turn} 160 250)" fill="none">
      <path d="M20 130h110v90H20zM190 350h120v110H190z" fill="#cfe5bd" />
      <path d="M-160 380C20 420 90 280 190 290S330 150 480 120" stroke="#b4d7ee" stroke-width="34" />
      <path d="M-35 -60v620M20 -60v620M75 -60v620M190 -60v620M250 -60v620M310 -60v620M365 -60v620M-150 20h620M-150 75h620M-150 130h620M-150 285h620M-150 350h620M-150 405h620M-150 460h620" stroke="#fff" stroke-width="5" />
      <path d="M130 -60v620M-150 220h620" stroke="#fbe7b2" stroke-width="11" />
    </g>
  </svg>`;

/**
 * The route needs no account: the page shows the same lockers to everybody and differs only in
 * language.
 */
export function lockerMap({ app }: Operator) {
  app.get('/operator/lockers', (context) => {
    const t = texts[language(context)];
    // Sections keep the order of CITIES because the script matches them to the select's options by
    // index. The drawing is turned by 12, 109, 206 and 303 degrees for the four cities. Each
    // button's value holds the whole point as JSON, which the template escapes for the attribute
    // and the browser restores before the script posts it.
    const cities = CITIES.map(
      ({ at, lockers }, place) =>
        html`<section data-north="${at[0]}" data-east="${at[1]}" ${place ? 'hidden' : ''}>
          ${drawing(12 + place * 97)}
          ${lockers.map(
            ({ x, y, point }) =>
              html`<button style="left: ${x}%; top: ${y}%" aria-pressed="false" value="${JSON.stringify(point)}">
                ${point.name}<small>${point.address.line1}</small>
              </button>`,
          )}
        </section>`,
    );
    // The style and script go in raw, as escaping would spoil their quotes and arrows, and the
    // nonce lets the inline script run under the content security policy. With autocomplete off, a
    // reload doesn't restore an old choice in the select while the first city is the one showing.
    return context.html(
      frame(
        t.title,
        html`<style>${raw(STYLE)}</style>
          <select aria-label="${t.city}" autocomplete="off">${CITIES.map(({ city }) => html`<option>${city}</option>`)}</select>
          ${cities}
          <script nonce="${context.get('secureHeadersNonce')}">${raw(SCRIPT)}</script>`,
      ),
    );
  });
}
