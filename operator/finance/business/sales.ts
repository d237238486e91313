/*
 * Serves the selling side of a business account: companies with their shops, payment links, orders
 * and loan requests. The handlers that receive an account find the shop through ownShop or
 * shopsOf, so a user reaches only shops whose staff names them, and then turn the stored records
 * into answers with linkForm, orderForm or loanForm. Links are created and edited in place, orders
 * change only their status, and a loan request is an order that has a loan. One more page takes no
 * account and shows a link to whoever opens its address.
 */
import { randomUUID } from 'node:crypto';
import type { Context } from 'hono';
import { z } from 'zod';
import { dayText, timeText } from '../../shared/clock';
import { notice } from '../../shared/frame';
import { anything, language, money, type Operator, origin, wrongField } from '../../shared/http';
import { type Cents, moneyText, toText } from '../../shared/ledger';
import { numberedPage, offsetPage, page, paged } from '../../shared/paging';
import type { Account } from '../../shared/state';
import { found } from '../../shopping/vouchers/records';
import {
  LINK_STATUSES,
  type Link,
  matches,
  ORDER_STATUSES,
  type Order,
  ownShop,
  type Permission,
  type Shop,
  shops,
  shopsOf,
} from './records';

/**
 * Both the address in linkForm and the route that answers it are built from this, so the two
 * cannot drift apart.
 */
const LINK_PAGE = '/operator/paylinks';

/**
 * The amount leaves as a hundredth of the stored cents, so 1999 becomes 19.99. The address is made
 * anew for each request and is not stored with the link.
 */
const linkForm = (context: Context, shop: Shop, link: Link) => ({
  uuid: link.uuid,
  order_info: link.description,
  order_total: link.amount / 100,
  currency: 'PLN',
  status: link.status,
  link: `${origin(context)}${LINK_PAGE}/${link.uuid}`,
  shop: { name: shop.name },
  valid_to: link.validTo,
});

/**
 * Derived from the id alone, so an order shows the same contact in every answer: order 42 gets a
 * phone number that ends in 000042.
 */
const contactOf = ({ id }: Order) => ({
  email: `klient${id}@example.com`,
  phone: `48500${String(id).padStart(6, '0')}`,
});
const nameOf = ({ customer }: Order) => `${customer.firstName} ${customer.lastName}`;

/**
 * The payment status is not stored but follows from the order's status, so changing one changes
 * the other. A new entry in ORDER_STATUSES needs one here too.
 */
const PAYMENTS = {
  new: 'new',
  waiting_for_payment: 'processing',
  paid: 'accepted',
  ready_for_shipment: 'accepted',
  canceled: 'rejected',
  sent: 'transferred_to_partner',
};

/**
 * The customer goes out as JSON text inside the JSON answer, so a reader has to parse it a second
 * time. An order has no payment number while it is new; order 7, once paid, has P7.
 */
const orderForm = (order: Order) => ({
  uuid: order.uuid,
  origin_order_number: order.number,
  created_at: timeText(order.at),
  value: order.amount / 100,
  currency: 'PLN',
  order_status: order.status,
  payment_method: order.loan ? 'Raty' : 'Przelew',
  payment_status: PAYMENTS[order.status],
  payment_number: order.status === 'new' ? '' : `P${order.id}`,
  additional_data: order.product,
  customer_email: contactOf(order).email,
  customer_phone: contactOf(order).phone,
  delivery_data: JSON.stringify(order.customer),
  invoice: order.hasInvoice,
  invoiceData: order.hasInvoice ? JSON.stringify(order.customer) : '',
});

/**
 * An order whose loan is known to be there. The filter in the loan list proves it, so loanForm and
 * decisionOf read the loan without a check.
 */
type OnLoan = Required<Order>;

const zloty = (amount: Cents) => `${toText(amount)} zł`;

/** The shop bears the costs: its customers pay the price and no more. */
const loanForm = (order: OnLoan) => ({
  loan_id: order.id,
  loan_created: dayText(order.at),
  loan_status: order.loan.status,
  client_status: { '-1': '31', '0': '0' }[order.loan.status] ?? '2',
  amount_formated: zloty(order.amount),
  amount_to_pay_formated: zloty(order.amount),
  installment_formated: zloty(Math.round(order.amount / order.loan.months)),
  period: order.loan.months,
  rrso_formated: '0%',
  fee_formated: zloty(0),
  interest_formated: zloty(0),
  client_name: nameOf(order),
  client_email: contactOf(order).email,
  client_phone: contactOf(order).phone,
  address_street: `${order.customer.street} ${order.customer.streetNumber}`,
  address_city: order.customer.city,
  address_zip_code: order.customer.zipCode,
  additional_data: '',
  order_number: order.number,
  order_items: [{ id: order.id, title: order.product, price: zloty(order.amount) }],
});

/**
 * Gives the words by which the loan list is filtered. A status outside the table counts as
 * accepted, so "1" is still in verification but "5" is "accept".
 */
const decisionOf = ({ loan }: OnLoan) =>
  ({ '-1': 'reject', '0': 'verification', '1': 'verification' })[loan.status] ?? 'accept';

const LINK_TEXTS = {
  pl: { validTo: 'Ważny do', over: 'Ten link nie jest już ważny.' },
  en: { validTo: 'Valid until', over: 'This link is no longer valid.' },
};

/** A user's shops, with their payment links, orders and loan requests. */
export function shopSales({ state, clock, service, app }: Operator) {
  const { user } = service('laravel-wallet');
  const searched = z.object({ ...paged, search: z.string() });

  user('/wallet/business/companies/index', anything, ({ account }) => {
    const own = shopsOf(state, account);
    // Keyed by uuid so that a company with several shops appears once, with those shops gathered
    // under it below.
    const companies = new Map(own.map(({ company }) => [company.uuid, company]));
    return {
      data: [...companies.values()].map((company) => ({
        ...company,
        shops: own
          .filter((shop) => shop.company.uuid === company.uuid)
          .map(({ uuid, name, staff }) => ({ uuid, name, permissions: staff[account.uuid] })),
      })),
    };
  });

  const SHOP = '/wallet/business/:company/shops/:shop';
  // Adds to ownShop the rule that the company in the path must be the shop's own. A shop asked for
  // under another company counts as not found.
  function shopAt(
    { account, params }: { account: Account; params: Record<string, string> },
    ...anyOf: Permission[]
  ) {
    const shop = ownShop(state, account, params.shop, ...anyOf);
    return found(shop.company.uuid === params.company ? shop : undefined);
  }

  user(`${SHOP}/show`, anything, (request) => {
    const { lowest, highest } = shopAt(request);
    return { data: { min_paylink_value: lowest / 100, max_paylink_value: highest / 100 } };
  });

  user(`${SHOP}/paylinks/search`, searched.extend({ status: z.enum(LINK_STATUSES) }), (request) => {
    const { body, context } = request;
    const shop = shopAt(request);
    // Filtering keeps the stored order, so the newest links stay first. An empty search matches
    // every description.
    const links = shop.links.filter(
      (link) => link.status === body.status && matches(body.search, link.description),
    );
    return { data: numberedPage(request, links, (link) => linkForm(context, shop, link)) };
  });

  // The description is trimmed before its length is checked, so one of spaces alone is refused.
  const terms = z.object({
    description: z.string().trim().min(1).max(255),
    amount: money,
    valid_to: z.iso.date(),
  });
  // Checks what the schema cannot know, the shop's limits and today's date, and returns the fields
  // under the names that Link uses. Both limits are allowed values: with a lowest of 1000, 1000
  // passes and 999 does not.
  function checked(shop: Shop, { description, amount, valid_to }: z.output<typeof terms>) {
    if (amount < shop.lowest || amount > shop.highest) throw wrongField('amount');
    // Both are year-month-day texts, so comparing them as text compares the dates. Today is still
    // accepted.
    if (valid_to < dayText(clock.now())) throw wrongField('valid_to');
    return { description, amount, validTo: valid_to };
  }

  user(`${SHOP}/paylinks`, terms, (request) => {
    const shop = shopAt(request, 'pay_link_add');
    // The terms are checked while the link is being built, so a refused one never gets into the
    // list.
    const link: Link = { uuid: randomUUID(), status: 'active', ...checked(shop, request.body) };
    // Put in front because the shop's lists begin with the newest.
    shop.links.unshift(link);
    return { data: linkForm(request.context, shop, link) };
  });

  // The pattern admits only 36 hexadecimal digits and hyphens, so "search" is not taken for a
  // link's uuid.
  user(
    `${SHOP}/paylinks/:link{[0-9a-f-]{36}}`,
    terms.extend({ status: z.enum(LINK_STATUSES) }),
    (request) => {
      const { body, params, context } = request;
      const shop = shopAt(request, 'pay_link_update');
      const link = found(shop.links.find(({ uuid }) => uuid === params.link));
      // The stored link itself is changed, but only after checked has passed, so a refusal leaves
      // it as it was. Even a change of status alone needs a valid_to of today or later.
      return {
        data: linkForm(context, shop, Object.assign(link, checked(shop, body), { status: body.status })),
      };
    },
  );

  // The address names no shop, so every shop is searched for the uuid.
  app.get(`${LINK_PAGE}/:link`, (context) => {
    const reader = language(context);
    const { validTo, over } = LINK_TEXTS[reader];
    for (const shop of shops(state)) {
      const link = shop.links.find(({ uuid }) => uuid === context.req.param('link'));
      if (!link) continue;
      // Nothing changes the status when the last day passes, so the date has to be compared as
      // well. On the last day itself the link still works.
      const isValid = link.status === 'active' && link.validTo >= dayText(clock.now());
      const offer = `${link.description}: ${moneyText(link.amount, 'PLN', reader)}. ${validTo} ${link.validTo}.`;
      return context.html(notice(shop.name, isValid ? offer : over));
    }
    return context.notFound();
  });

  // Here the shop comes in the body and not in the path, so there is no company to compare and
  // ownShop is used directly.
  const inShop = searched.extend({ shop_uuid: z.string() });

  user('/wallet/business/client-shop-orders/index', inShop, (request) => {
    const { account, body } = request;
    // The texts are joined by spaces before the search, so a first and last name typed together
    // are found.
    const orders = ownShop(state, account, body.shop_uuid).orders.filter((order) =>
      matches(body.search, order.uuid, order.number, order.product, nameOf(order)),
    );
    return { data: page(request, orders, orderForm) };
  });

  user(
    '/wallet/business/client-shop-orders/edit',
    z.object({ order_uuid: z.string(), status: z.enum(ORDER_STATUSES) }),
    ({ account, body }) => {
      // Only orders of the user's own shops are searched, so another shop's order looks the same
      // as an unknown one.
      const order = found(
        shopsOf(state, account)
          .flatMap(({ orders }) => orders)
          .find(({ uuid }) => uuid === body.order_uuid),
      );
      order.status = body.status;
      return { data: orderForm(order) };
    },
  );

  user(
    '/wallet/business/client-shop-loans/list',
    inShop.extend({ status: z.enum(['accept', 'verification', 'reject', 'all']) }),
    (request) => {
      const { account, body } = request;
      // Putting "all" beside the loan's own decision makes the status test true for every loan
      // when "all" is asked for, and otherwise only for an equal decision.
      const loans = ownShop(state, account, body.shop_uuid)
        .orders.filter((order): order is OnLoan => order.loan !== undefined)
        .filter((order) => ['all', decisionOf(order)].includes(body.status))
        .filter((order) => matches(body.search, order.id, order.number, nameOf(order)));
      return { data: offsetPage(request, loans, loanForm) };
    },
  );
}
