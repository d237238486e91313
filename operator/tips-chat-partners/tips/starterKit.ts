/*
 * Lists the products on offer and takes a company's single order for the starter kit. The
 * catalogue is a constant, translated for the reader on each request. An order needs the owner's
 * role and a saved address; it is remembered in `company.starterKit`, which also makes the
 * company's own data report that no further kit is allowed.
 */
import { z } from 'zod';
import { anything, language, type Operator, Reply } from '../../shared/http';
import { notify } from '../../shared/messages';
import { type Motif, pictureUrl } from '../../shared/pictures';
import { companyFor } from './records';
import { tipsService } from './service';

const NO_ADDRESS = 1000;

/**
 * `pl` and `en` match the language codes, so a name is read with `group[reader]`. A product
 * without a motif is listed with a null picture.
 */
interface Group {
  pl: string;
  en: string;
  isSoldApart?: boolean;
  isWithdrawn?: boolean;
  products: { pl: string; en: string; quantity: number; motif?: Motif }[];
}

const GROUPS: Group[] = [
  {
    pl: 'Na stoliki',
    en: 'For the tables',
    products: [
      { pl: 'Stojak z kodem QR', en: 'Stand with a QR code', quantity: 10, motif: 'mdiQrcode' },
      { pl: 'Podkładka pod kubek', en: 'Coaster', quantity: 50, motif: 'mdiCoffee' },
    ],
  },
  {
    pl: 'Dla zespołu',
    en: 'For the team',
    products: [
      { pl: 'Identyfikator', en: 'Name badge', quantity: 5, motif: 'mdiBadgeAccount' },
      { pl: 'Krótka instrukcja', en: 'Short guide', quantity: 1 },
    ],
  },
  {
    pl: 'Na witrynę',
    en: 'For the window',
    isSoldApart: true,
    products: [{ pl: 'Szyld', en: 'Sign', quantity: 1 }],
  },
  {
    pl: 'Zestaw letni',
    en: 'Summer set',
    isWithdrawn: true,
    products: [{ pl: 'Parasol', en: 'Parasol', quantity: 2 }],
  },
];

/** Each company gets one parcel of stands and badges, free of charge. */
export function tipsStarterKit(operator: Operator) {
  const tips = tipsService(operator);

  tips.bearer('GET /v1/products', anything, ({ context }) => {
    const reader = language(context);
    // Groups sold apart or withdrawn are still sent, marked by `starter_kit` 0 or `status`
    // 'inactive', so the client has to tell them apart.
    const data = GROUPS.map((group) => ({
      name: group[reader],
      starter_kit: group.isSoldApart ? 0 : 1,
      status: group.isWithdrawn ? 'inactive' : 'active',
      products: group.products.map(({ motif, quantity, ...names }) => ({
        name: names[reader],
        quantity,
        image_path: motif ? pictureUrl(context, { motif, seed: motif, shape: 'square' }) : null,
      })),
    }));
    return { data: { data } };
  });

  const order = z.object({ received_materials: z.boolean(), send_materials: z.boolean() });
  tips.bearer('/v1/companies/:company/orders/order-starter', order, ({ account, params, body }) => {
    const company = companyFor(operator.state, account, params.company, 'owner');
    if (company.starterKit) return new Reply(400, { error: 'The kit has been ordered already' });
    // An ordinary reply with a code, not an error status. Nothing is recorded yet, so the owner
    // can save an address and order again.
    if (!company.address) return { code: NO_ADDRESS };
    // The presence of this object blocks a second order, even when both answers are false.
    company.starterKit = { hasLeaflets: body.received_materials, wantsLeaflets: body.send_materials };
    const { street, building, flat, zipCode, city } = company.address;
    // The flat is added after a slash if there is one: building "8" with flat "3" gives "8/3", and
    // an empty flat leaves "8".
    const address = `${company.name}, ${street} ${building}${flat && `/${flat}`}, ${zipCode} ${city}`;
    notify(operator, account, {
      pl: ['Pakiet startowy Twirlo', `Wyślemy go na adres: ${address}`],
      en: ['Twirlo starter kit', `We will send it to: ${address}`],
    });
    return { code: 0 };
  });
}
