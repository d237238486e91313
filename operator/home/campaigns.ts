/*
 * Serves the campaigns that the app shows, as small pieces of HTML with colours and texts in the
 * reader's language. The built-in ones are made anew for each request, because they depend on the
 * language and on the operator's address. Changes kept in the state are laid over them by type,
 * and the result is either looked up for one type or listed as a whole. Both routes pass through
 * `shown`, so a campaign looks the same in either answer.
 */
import type { Context } from 'hono';
import { z } from 'zod';
import { language, type Operator, origin } from '../shared/http';
import { part } from '../shared/state';

/**
 * Sent to the app as it stands: `shown` turns the whole list into JSON, so these field names are
 * part of the answer.
 */
interface Slide {
  id: number;
  /** A piece of HTML that the app shows in a frame. */
  template: string;
  /** For banners: where a press leads. */
  navigate_view?: string;
  parameter?: string;
  navigate_url?: string;
}

/**
 * A flag that is left out counts as false, which `shown` fills in.
 */
interface Campaign {
  slides: Slide[];
  full_screen?: boolean;
  show_once?: boolean;
}

/**
 * The piece brings its own style and fills the height of its frame, so it needs no stylesheet from
 * outside. `content` goes in as markup and isn't escaped, so a literal < in a text would have to
 * be written as an entity.
 */
const box = (from: string, to: string, content: string) =>
  `<style>body{margin:0}</style><div style="box-sizing:border-box;height:100vh;padding:5vw;display:flex;flex-direction:column;justify-content:center;
color:#fff;font-family:Poppins,system-ui,sans-serif;background:linear-gradient(120deg,${from},${to})">${content}</div>`;

/**
 * Sizes are in vw, a hundredth of the frame's width, so the text scales with the banner: in a
 * frame 400 pixels wide the title is 20 pixels high.
 */
const banner = (from: string, to: string, title: string, text: string) =>
  box(from, to, `<b style="font-size:5vw">${title}</b><span style="font-size:3.6vw">${text}</span>`);

/**
 * The larger form for a full page, with a heading and a paragraph in place of the banner's two
 * short lines.
 */
const slide = (from: string, to: string, title: string, text: string) =>
  box(
    from,
    to,
    `<h1 style="font-size:9vw;line-height:1.2;margin:0 0 4vw">${title}</h1><p style="font-size:5vw;line-height:1.5;margin:0">${text}</p>`,
  );

/** Campaigns by their type, which is the app's own name for it in camel case. */
const campaignsIn = (reader: 'pl' | 'en', address: string): Record<string, Campaign> => {
  // Takes both languages side by side, so a text can't be added in one and forgotten in the other.
  const say = (pl: string, en: string) => (reader === 'pl' ? pl : en);
  return {
    homeVertical: {
      slides: [
        {
          id: 1,
          template: banner(
            '#0b7a75',
            '#19535f',
            say('Poleć portfel znajomym', 'Recommend your wallet'),
            say('Za każdą osobę dostaniesz 10 zł.', 'You get PLN 10 for everyone who joins.'),
          ),
          navigate_view: 'Affiliate',
        },
        {
          id: 2,
          template: banner(
            '#6a4c93',
            '#3d348b',
            say('Pomagaj przy okazji', 'Help along the way'),
            say('Wesprzyj fundację, którą lubisz.', 'Support a foundation that you like.'),
          ),
          navigate_view: 'MainDonation',
        },
        {
          id: 3,
          template: banner(
            '#b23a48',
            '#7a1f3d',
            say('Nowy regulamin', 'New terms'),
            say('Zobacz, co się zmienia.', 'See what changes.'),
          ),
          navigate_url: `${address}/operator/documents/terms`,
        },
      ],
    },
    home: {
      show_once: true,
      slides: [
        {
          id: 11,
          template: slide(
            '#0b7a75',
            '#19535f',
            say('Dzień dobry!', 'Hello!'),
            say(
              'To Twój portfel: płać, wysyłaj pieniądze i miej oko na wydatki.',
              'This is your wallet: pay, send money and keep an eye on your spending.',
            ),
          ),
        },
        {
          id: 12,
          template: slide(
            '#6a4c93',
            '#3d348b',
            say('Wszystko w jednym miejscu', 'All in one place'),
            say(
              'Bilety, ubezpieczenia, karty podarunkowe i rachunki znajdziesz w menu usług.',
              'Tickets, insurance, gift cards and bills are in the services menu.',
            ),
          ),
        },
      ],
    },
    cashback: {
      slides: [
        {
          id: 21,
          template: slide(
            '#c8553d',
            '#7a2e1d',
            'Cashback',
            say(
              'Kupuj w sklepach partnerów, a część pieniędzy wróci do Ciebie.',
              'Buy from partner shops and part of the money comes back to you.',
            ),
          ),
        },
      ],
    },
    legalAssistance: {
      slides: [
        {
          id: 71,
          template: slide(
            '#2a6f97',
            '#012a4a',
            say('Prawnik pod ręką', 'A lawyer at hand'),
            say(
              'Zgłoś się jednym przyciskiem. Gdy Cię przyjmiemy, zobaczysz tu numer infolinii.',
              "Ask to join with one button. Once you're accepted, you'll find the hotline's number here.",
            ),
          ),
        },
      ],
    },
    cashbackPromotion: {
      show_once: true,
      slides: [
        {
          id: 31,
          template: slide(
            '#2a6f97',
            '#012a4a',
            say('Weekend z podwójnym cashbackiem', 'Double cashback weekend'),
            say(
              'Od piątku do niedzieli dostajesz dwa razy więcej.',
              'From Friday to Sunday you get twice as much.',
            ),
          ),
        },
      ],
    },
  };
};

/** Changes to the campaigns that there are; null takes one away. */
export const campaignChanges = (state: Operator['state']) =>
  part<Record<string, Campaign | null>>(state, 'campaigns', () => ({}));

/** What the operator tells about features before they open, and the banners of the home screen. */
export function campaigns({ state, service }: Operator) {
  const main = service('laravel-wallet');
  // The changes are spread last and replace a campaign as a whole: a change to `home` must bring
  // its own slides and flags, since nothing is merged from the built-in one. A new type is simply
  // added, and null stays in the result as a mark that the campaign is gone.
  const all = (context: Context) => ({
    ...campaignsIn(language(context), origin(context)),
    ...campaignChanges(state),
  });

  // The slides travel as JSON text inside the JSON answer, so the receiver has to parse `content`
  // separately. Without a campaign it is an empty string and both flags are false, while the form
  // keeps its four fields.
  const shown = (type: string, campaign: Campaign | null | undefined) => ({
    type,
    content: campaign ? JSON.stringify(campaign.slides) : '',
    full_screen: campaign?.full_screen ?? false,
    show_once: campaign?.show_once ?? false,
  });

  // `user_uuid` is accepted but has no effect on the answer; the language comes from the request.
  const asked = z.object({ type: z.string(), user_uuid: z.string().nullish() });
  // An unknown type and one taken away with null get the same empty campaign and not an error.
  main.either('/campaigns/show', asked, ({ body, context }) => ({
    data: shown(body.type, all(context)[body.type]),
  }));

  // Campaigns taken away are left out here, unlike in the route for one type, which has to answer
  // something. Built-in types come first in the order written above, and types that only the
  // changes have follow them.
  main.user('/campaigns/index', z.object({ user_uuid: z.string().nullish() }), ({ context }) => ({
    data: Object.entries(all(context)).flatMap(([type, campaign]) =>
      campaign ? [shown(type, campaign)] : [],
    ),
  }));
}
