import { expect, type Page } from '@playwright/test';
import { open } from './app';
import { press } from './driving';

/** What a user must have told the operator for the sender's step to be filled in. */
export const SENDER = {
  email: 'ewa@example.com',
  personalData: { address: 'Długa', houseNumber: '4', zipCode: '80-001', city: 'Gdańsk' },
};

export const mapOf = (page: Page, end: 'Sender' | 'Recipient') =>
  page.frameLocator(`iframe[title="${end}'s parcel locker"]`);

export async function pickLocker(page: Page, end: 'Sender' | 'Recipient', name: string): Promise<void> {
  await mapOf(page, end).getByRole('button', { name }).click();
  await expect(page.getByRole('dialog')).toContainText(`${end}'s parcel locker ${name}`);
  await press(page, 'Ok');
  await expect(page.getByRole('dialog')).toBeHidden();
}

export async function startParcel(page: Page): Promise<void> {
  await open(page, 'Inpost');
  await press(page, 'Send a parcel');
}

/** From the first step to the map of the sender's locker. */
export async function addressParcel(page: Page): Promise<void> {
  for (const name of ['Next', 'Next']) await press(page, name);
  await expect(page.getByRole('button', { name: 'Next' })).toBeDisabled();
  await page.getByRole('textbox', { name: 'Email address' }).fill('ola@example.com');
  await page.getByRole('textbox', { name: 'Phone number' }).fill('600700800');
  await press(page, 'Next');
}
