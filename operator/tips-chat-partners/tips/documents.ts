/*
 * Builds PDFs for a company: a sheet of QR stickers, a preview of one sticker with unsaved texts,
 * and a tips report. Both sticker routes are open to members and share sticker(), while the report
 * is for the owner. The handlers describe the document as blocks, and asBase64 renders it and
 * sends it as base64 in a plain text reply. Nothing here changes the state.
 */
import type { Context } from 'hono';
import { z } from 'zod';
import { dayText, timeText } from '../../shared/clock';
import { language, type Operator, origin } from '../../shared/http';
import { moneyText } from '../../shared/ledger';
import { makePdf, type Pdf } from '../../shared/pdf';
import { printedTexts } from './codes';
import { pathOfCode } from './pages';
import { type Code, codeOf, companyFor, sumOf } from './records';
import { tipsService } from './service';

const TEXTS = {
  pl: {
    invitation: 'Zeskanuj i zostaw napiwek',
    preview: 'Podgląd',
    report: 'Raport napiwków',
    period: 'Okres',
    madeAt: 'Stan na',
    total: 'Razem',
    columns: ['Kod', 'Napiwki', 'Kwota'],
  },
  en: {
    invitation: 'Scan and leave a tip',
    preview: 'Preview',
    report: 'Tips report',
    period: 'Period',
    madeAt: 'As of',
    total: 'Total',
    columns: ['Code', 'Tips', 'Amount'],
  },
};

/** How much of "2026-03-09" names the present period. */
const PERIODS = { daily: 10, monthly: 7, annual: 4 };

/**
 * `pdf` is spread last, so an issuer given by a caller would win over the default.
 */
const asBase64 = async (pdf: Pdf) =>
  new Response((await makePdf({ issuer: 'Twirlo', ...pdf })).toString('base64'), {
    headers: { 'Content-Type': 'text/plain' },
  });

/**
 * Without a third argument the approved texts are used, so wording that awaits approval stays off
 * the printed sheet. An empty `above` falls back to the invitation in the reader's language.
 * Below, the name and text are joined, as in "Kasia · Dziękuję!", or the name stands alone if
 * there is no text.
 */
const sticker = (context: Context, code: Code, texts = code.approved) => ({
  qr: origin(context) + pathOfCode(code),
  above: texts?.above || TEXTS[language(context)].invitation,
  below: [code.name, texts?.below].filter(Boolean).join(' · '),
});

/** The sheet of QR codes, the preview of one, and the report. */
export function tipsDocuments(operator: Operator) {
  const { state, clock } = operator;
  const tips = tipsService(operator);
  const CODES = '/v1/companies/:company/codes';

  const chosen = z.object({ 'code_ids[]': z.array(z.string()).min(1) });
  tips.bearer(`${CODES}/generate-qr-codes`, chosen, ({ account, params, body, context }) => {
    const company = companyFor(state, account, params.company);
    // codeOf throws for an id that is unknown or removed, so one such id fails the whole sheet.
    const stickers = body['code_ids[]'].map((id) => sticker(context, codeOf(company, id)));
    return asBase64({ title: company.name, blocks: [{ stickers }] });
  });

  tips.bearer(`${CODES}/:code/custom-text-preview`, printedTexts, ({ account, params, body, context }) => {
    const code = codeOf(companyFor(state, account, params.company), params.code);
    // Passes the texts from the request, which are neither stored nor approved by this.
    const stickers = [sticker(context, code, { above: body.header_text, below: body.bottom_text })];
    return asBase64({
      title: TEXTS[language(context)].preview,
      paper: 'A6',
      blocks: [{ stickers, perRow: 1 }],
    });
  });

  const report = z.object({ company_id: z.string(), range: z.enum(['daily', 'monthly', 'annual']) });
  tips.bearer('/v1/operations/generate-statistics', report, ({ account, body, context }) => {
    const company = companyFor(state, account, body.company_id, 'owner');
    const reader = language(context);
    const t = TEXTS[reader];
    // A prefix of today's date: on "2026-03-09" the monthly range gives "2026-03", and a tip
    // belongs to the report if its own day starts with that. The report therefore covers the
    // current calendar period, not the last 30 days.
    const period = dayText(clock.now()).slice(0, PERIODS[body.range]);
    // The spread makes copies, so narrowing `tips` to the period leaves the stored lists whole.
    // Removed codes stay in if they took tips in the period, which keeps the total complete.
    const lines = company.codes
      .map((code) => ({ ...code, tips: code.tips.filter(({ at }) => dayText(at).startsWith(period)) }))
      .filter((code) => !code.isRemoved || code.tips.length);
    const amount = (given: Code['tips']) => moneyText(sumOf(given), 'PLN', reader);
    return asBase64({
      title: `${t.report}: ${company.name}`,
      blocks: [
        {
          facts: [
            [t.period, period],
            [t.madeAt, timeText(clock.now())],
          ],
        },
        {
          table: t.columns.map((title, index) => (index ? { title, align: 'end' } : { title, share: 2 })),
          rows: lines.map((code) => [code.name, String(code.tips.length), amount(code.tips)]),
        },
        { text: `${t.total}: ${amount(lines.flatMap((code) => code.tips))}`, look: 'big', align: 'end' },
      ],
    });
  });
}
