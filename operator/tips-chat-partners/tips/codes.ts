/*
 * Routes through which a company's members list, add, change and remove its tip codes, an owner
 * clears tip figures, and a code's picture is served. Most handlers first get the company from
 * companyFor, which refuses accounts that are not members, then the code from codeOf, which
 * searches codes in use and so reports a removed one as not found. What they get are the live
 * objects in the state, so they change them in place and answer through codeForm. The reset spans
 * companies and does its own check of ownership.
 */
import { z } from 'zod';
import { dropFile, fileResponse, keepFile, picture } from '../../shared/files';
import { anything, type Operator } from '../../shared/http';
import { toText } from '../../shared/ledger';
import { pictureUrl } from '../../shared/pictures';
import {
  addCode,
  type Code,
  type Company,
  codeOf,
  codesInUse,
  companies,
  companyFor,
  findCode,
  forbidden,
  memberOf,
  SERVICE,
  sumOf,
} from './records';
import { tipsService, wrongInput } from './service';

const line = z.string().trim().max(30);
export const printedTexts = z.object({ header_text: line, bottom_text: line });
const newCode = z.object({ name: line.min(1), image: picture.optional() });
const changedCode = newCode.extend({ ...printedTexts.shape, _method: z.literal('PUT') });

const codeForm = (code: Code) => ({
  id: code.id,
  type: code.isOfCompany ? 1 : 0,
  name: code.name,
  balance: toText(sumOf(code.tips)),
  header_text: code.texts?.above || null,
  bottom_text: code.texts?.below || null,
});

/**
 * Compares without regard to case, so "kasia" clashes with "Kasia". Removed codes are left out,
 * which frees their names, and `own` lets a code keep its name when only its texts or photo
 * change.
 */
function requireFreeName(company: Company, name: string, own?: Code): void {
  const isTaken = codesInUse(company).some(
    (code) => code !== own && code.name.toLowerCase() === name.toLowerCase(),
  );
  if (isTaken) throw wrongInput('name', 'The name is taken');
}

/** The QR codes of a company: everybody who has access manages them, and the owner resets their figures. */
export function tipsCodes(operator: Operator) {
  const { state, app } = operator;
  const tips = tipsService(operator);
  const CODES = '/v1/companies/:company/codes';
  const CODE = `${CODES}/:code{\\d+}`;

  tips.bearer(`GET ${CODES}`, anything, ({ account, params }) => ({
    data: codesInUse(companyFor(state, account, params.company)).map(codeForm),
  }));

  tips.bearer(CODES, newCode, ({ account, params, body: { name, image } }) => {
    const company = companyFor(state, account, params.company);
    requireFreeName(company, name);
    return { data: codeForm(addCode(state, company, { name, photo: image && keepFile(state, image) })) };
  });

  tips.bearer(CODE, changedCode, ({ account, params, body }) => {
    const company = companyFor(state, account, params.company);
    const code = codeOf(company, params.code);
    requireFreeName(company, body.name, code);
    code.name = body.name;
    // Replaces the object and leaves `approved` alone, so printed sheets keep the earlier wording
    // until the new one is approved.
    code.texts = { above: body.header_text, below: body.bottom_text };
    if (body.image) {
      // The old file has to go first, since the next assignment overwrites the reference to it.
      if (code.photo) dropFile(state, code.photo);
      code.photo = keepFile(state, body.image);
    }
    return { data: codeForm(code) };
  });

  tips.bearer(`DELETE ${CODE}`, anything, ({ account, params }) => {
    const code = codeOf(companyFor(state, account, params.company), params.code);
    if (code.isOfCompany) throw forbidden();
    if (code.photo) dropFile(state, code.photo);
    // The code stays in `company.codes`, so its tips still count in the company's total and in
    // reports.
    Object.assign(code, { isRemoved: true, photo: undefined });
    return { status: 'ok' };
  });

  const reset = z.object({ code_ids: z.array(z.number()) });
  tips.bearer('/v1/operations/statistics-reset', reset, ({ account, body }) => {
    const owned = companies(state).filter((company) => memberOf(company, account)?.role === 'owner');
    const named = owned.flatMap(({ codes }) => codes).filter(({ id }) => body.code_ids.includes(id));
    // The set counts a repeated id once: [5, 5] needs one match. A single id outside the owner's
    // companies refuses the whole request before anything is cleared.
    if (named.length < new Set(body.code_ids).size) throw forbidden();
    // No panel lists the workers who have gone, so nobody could name them.
    const gone = owned
      .filter(({ codes }) => codes.some((code) => named.includes(code)))
      .flatMap(({ codes }) => codes.filter(({ isRemoved }) => isRemoved));
    for (const code of [...named, ...gone]) code.tips = [];
    return { status: 'ok' };
  });

  // Registered on the app itself, without a bearer, because the guest's tip page shows this
  // picture too.
  app.get(`/${SERVICE}/api/v1/codes/:code/get-image`, (context) => {
    const { code } = findCode(state, ({ id }) => String(id) === context.req.param('code')) ?? {};
    if (!code) return context.notFound();
    if (code.photo) return fileResponse(state, code.photo.id);
    const motif = code.isOfCompany ? 'mdiStorefront' : 'mdiAccount';
    return context.redirect(pictureUrl(context, { motif, seed: code.name, shape: 'square' }));
  });
}
