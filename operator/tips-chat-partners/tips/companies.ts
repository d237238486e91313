/*
 * Registers a verified user as a partner, exchanges their login for a bearer token, and lets them
 * list, create and edit companies. Registration comes first: the token route turns away accounts
 * missing from the partners list, and the company routes rely on the bearer. Replies about
 * companies go through companyForm, which describes a company as seen by the account that asks.
 */
import { z } from 'zod';
import { anything, type Operator, Refusal, Reply } from '../../shared/http';
import { toText } from '../../shared/ledger';
import { grantBearer, userOf } from '../../shared/logins';
import type { Account } from '../../shared/state';
import {
  addCompany,
  type Company,
  companies,
  companyFor,
  forbidden,
  memberOf,
  partners,
  SERVICE,
  sumOf,
} from './records';
import { tipsService } from './service';

const NO_COMPANIES = 1000;

const login = z.object({ user_uuid: z.string(), token: z.string() });
const words = z.string().trim().min(1).max(50);
/**
 * Nine digits without a prefix. Creating a company requires a number, while editing also accepts
 * an empty one.
 */
const shortPhone = z.string().regex(/^\d{9}$/);

const companyData = z.object({
  name: words,
  phone_number: shortPhone.or(z.literal('')),
  address: words,
  street_number: words,
  house_number: z.string().trim().max(50),
  postal_code: z.string().regex(/^\d\d-\d{3}$/),
  city: words,
});

/**
 * `role` belongs to the asking account, so two members can get different replies for one company.
 * The balance also counts tips of removed codes. Address fields are null until an address is
 * saved; after that an empty flat stays an empty string, because `??` replaces just null and
 * undefined.
 */
const companyForm = (company: Company, account: Account) => ({
  id: company.id,
  name: company.name,
  role: memberOf(company, account)?.role,
  starter_kit_allowed: !company.starterKit,
  total_balance: toText(sumOf(company.codes.flatMap(({ tips }) => tips))),
  phone_number: company.phone,
  address: company.address?.street ?? null,
  street_number: company.address?.building ?? null,
  house_number: company.address?.flat ?? null,
  postal_code: company.address?.zipCode ?? null,
  city: company.address?.city ?? null,
});

/** Becoming a partner, and a partner's companies. */
export function tipsCompanies(operator: Operator) {
  const { state } = operator;
  const tips = tipsService(operator);

  operator
    .service('laravel-wallet')
    .user('/wallet/twirlo/register-lbl-partner', login, ({ account, body }) => {
      // The uuid and token in the body must lead to the very account that is signed in, or one
      // user could register another.
      if (userOf(state, { uuid: body.user_uuid, token: body.token }) !== account) throw forbidden();
      // Only verified users run a company here.
      if (account.status !== 'verified') return { status: 'ok', code: NO_COMPANIES };
      // Registering again succeeds without adding the uuid a second time.
      if (!partners(state).includes(account.uuid)) partners(state).push(account.uuid);
      return { status: 'ok', code: 0 };
    });

  tips.open('/v1/auth/access-token', login, ({ body }) => {
    const account = userOf(state, { uuid: body.user_uuid, token: body.token });
    if (!account) throw new Refusal(401, null, 401);
    // A valid login that isn't registered gets 422 with a named field, which sets it apart from
    // the 401 for a bad login.
    if (!partners(state).includes(account.uuid))
      return new Reply(422, { error: { user_uuid: ['No partner'] } });
    return { data: { token: grantBearer(state, SERVICE, body.token) } };
  });

  tips.bearer('GET /v2/companies', anything, ({ account }) => ({
    data: companies(state)
      .filter((company) => memberOf(company, account))
      .map((company) => companyForm(company, account)),
  }));

  tips.bearer('/v1/companies', z.object({ name: words, phone_number: shortPhone }), ({ account, body }) => ({
    data: companyForm(addCompany(operator, account, { name: body.name, phone: body.phone_number }), account),
  }));

  tips.bearer('PUT /v1/companies/:company', companyData, ({ account, params, body }) => {
    // Members with the role 'user' get the same 403 as strangers.
    const company = companyFor(state, account, params.company, 'owner');
    company.name = body.name;
    company.phone = body.phone_number;
    // Ordering the starter kit depends on this address; a company created through the route above
    // has none yet.
    company.address = {
      street: body.address,
      building: body.street_number,
      flat: body.house_number,
      zipCode: body.postal_code,
      city: body.city,
    };
    return { data: companyForm(company, account) };
  });
}
