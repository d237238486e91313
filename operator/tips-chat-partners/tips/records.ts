import { randomUUID } from 'node:crypto';
import type { KeptFile } from '../../shared/files';
import { NOT_FOUND, Refusal } from '../../shared/http';
import { type Cents, nextId } from '../../shared/ledger';
import type { Books } from '../../shared/operations';
import { newNumber } from '../../shared/secrets';
import type { SentCode } from '../../shared/sentCodes';
import { type Account, part, type State } from '../../shared/state';

export const SERVICE = 'dovrin';

/** Somebody who sees a company in their panel. */
export interface Member {
  uuid: string;
  mobilePhone: string;
  role: 'owner' | 'user';
  since: number;
}

export interface Invitation extends SentCode {
  uuid: string;
}

export interface Address {
  street: string;
  building: string;
  flat: string;
  zipCode: string;
  city: string;
}

/** What is printed around a QR code. */
export interface Texts {
  above: string;
  below: string;
}

export interface Code {
  id: number;
  /** Stands in the QR code, so nobody can count their way to other people's codes. */
  uuid: string;
  isOfCompany: boolean;
  name: string;
  photo?: KeptFile;
  /** As the company wrote them. They are printed once the operator has approved them. */
  texts?: Texts;
  approved?: Texts;
  /** Since the last reset. */
  tips: { at: number; amount: Cents }[];
  /** Takes no more tips; those that it has taken stay in the company's figures. */
  isRemoved?: boolean;
}

export interface Company {
  id: number;
  name: string;
  phone: string;
  address?: Address;
  members: Member[];
  invitations: Invitation[];
  codes: Code[];
  starterKit?: { hasLeaflets: boolean; wantsLeaflets: boolean };
}

export const companies = (state: State) => part<Company[]>(state, 'tipsCompanies', () => []);

/** The uuids of those who have registered. */
export const partners = (state: State) => part<string[]>(state, 'tipsPartners', () => []);

type Person = Pick<Account, 'uuid' | 'mobilePhone'>;

export const memberOf = (company: Company, { uuid }: Person) =>
  company.members.find((member) => member.uuid === uuid);

export function addMember({ clock }: Books, company: Company, person: Person, role: Member['role']): void {
  company.members.push({ uuid: person.uuid, mobilePhone: person.mobilePhone, role, since: clock.now() });
}

export function addCode(state: State, company: Company, facts: Pick<Code, 'name'> & Partial<Code>): Code {
  const code: Code = { id: newNumber(), uuid: randomUUID(), isOfCompany: false, tips: [], ...facts };
  company.codes.push(code);
  return code;
}

/** Every company begins with a code for its whole team. */
export function addCompany(books: Books, owner: Person, facts: Pick<Company, 'name' | 'phone' | 'address'>) {
  const company: Company = { id: nextId(books.state), ...facts, members: [], invitations: [], codes: [] };
  addMember(books, company, owner, 'owner');
  addCode(books.state, company, { name: 'Zespół', isOfCompany: true });
  companies(books.state).push(company);
  return company;
}

export const forbidden = () => new Refusal(403, null, 403);

/** The company with this id, if the user may see it, or with `role` if they have that role in it. */
export function companyFor(state: State, account: Account, id: string, role?: 'owner'): Company {
  const company = companies(state).find((one) => String(one.id) === id);
  const member = company && memberOf(company, account);
  if (!company || !member || (role && member.role !== role)) throw forbidden();
  return company;
}

export const codesInUse = (company: Company) => company.codes.filter(({ isRemoved }) => !isRemoved);

export function codeOf(company: Company, id: string): Code {
  const code = codesInUse(company).find((one) => String(one.id) === id);
  if (!code) throw new Refusal(NOT_FOUND);
  return code;
}

/** Among the codes that are in use, whoever they belong to. */
export const findCode = (state: State, isWanted: (code: Code) => boolean) =>
  companies(state)
    .flatMap((company) => codesInUse(company).map((code) => ({ company, code })))
    .find(({ code }) => isWanted(code));

export const sumOf = (tips: Code['tips']): Cents => tips.reduce((sum, { amount }) => sum + amount, 0);

/** Whom a guest gives the tip to. */
export const receiverOf = (company: Company, code: Code) =>
  code.isOfCompany ? company.name : `${code.name}, ${company.name}`;
