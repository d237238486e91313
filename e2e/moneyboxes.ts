/*
 * Makes a new user over HTTP, logs in as that user and creates a moneybox with the credentials
 * that the login returned. The page only lends its request client.
 */
import { expect, type Page } from '@playwright/test';
import { newUser } from './login';

/** A private moneybox of a new user, made at the service. Gives its id. */
export async function newMoneybox({ request }: Page, title: string): Promise<number> {
  const { number } = await newUser(request);
  const sign = (pair: string) => ({ Authorization: `Basic ${btoa(pair)}` });
  const login = await request.post('/laravel-wallet/api/users/demo-login', {
    headers: sign('stand-in:stand-in-secret'),
    data: { mobilePhone: `48${number}` },
  });
  const { uuid, token } = (await login.json()).data;
  const made = await request.post('/moneybox/api/v2/wallet/moneyboxes', {
    headers: sign(`${uuid}:${token}`),
    multipart: { type: 'private', title, icon: '🍕', expiry_date: '2099-01-01', amount_to_load_up: '12.50' },
  });
  // Stops here if the service refuses, before an id is read from the answer.
  expect(made.ok()).toBe(true);
  return (await made.json()).data.id;
}
