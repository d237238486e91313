import type { Page } from '@playwright/test';
import { open } from './app';
import { press } from './driving';

/** What a policy needs of a profile. */
export const HOLDER = {
  email: 'jan@example.com',
  personalData: {
    citizenship: 'PL',
    countryBirth: 'PL',
    pesel: '90051456783',
    identityCard: 'ABC123456',
    address: 'Długa',
    houseNumber: '5',
    zipCode: '80-001',
    city: 'Gdańsk',
  },
};

export const NEXT_YEAR = new Date().getFullYear() + 1;

export const box = (page: Page, name: string) => page.getByRole('combobox', { name, exact: true });
export const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true });

/** From 24 March to 2 April: the clocks go forward in between, in every year. */
export async function pickTrip(page: Page): Promise<void> {
  await box(page, 'Data podróży').click();
  await page.getByRole('dialog').getByRole('button', { expanded: false }).click();
  for (const name of [String(NEXT_YEAR), /^marzec$/i, /^24 /, 'Next month', /^2 /, 'OK'])
    await press(page, name);
}

export const calculate = (page: Page) => press(page, /^(Przejdź do płatności|Oblicz polisę)$/);

/** Gives all consents and has the policy calculated. */
export async function consent(page: Page): Promise<void> {
  await page.getByRole('link', { name: 'Zaznacz wszystkie zgody' }).click();
  await calculate(page);
}

/** From the home screen to the offers for a trip of the holder alone. */
export async function askForTrip(page: Page): Promise<void> {
  await open(page, 'InsuranceCalculation', {
    insuredData: [{ birthDate: '1990-05-14', firstName: 'Jan', lastName: 'Testowy' }],
  });
  await pickTrip(page);
  await press(page, 'Zobacz kalkulację');
}
