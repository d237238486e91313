/*
 * Steps that the driving tests share, from single presses to whole passages such as adding a car.
 * The longer ones build on `press` and `choose`, and end by waiting for or pressing something that
 * only the finished step brings.
 */
import { expect, type Page } from '@playwright/test';
import { open } from './app';

/**
 * `exact` counts for plain strings only; a pattern matches wherever it fits. Several matches are
 * an error here, so names must be unambiguous.
 */
export const press = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).click();
export const choose = (page: Page, name: string | RegExp) =>
  page.getByRole('radio', { name, exact: true }).click();

/** From the home screen past the operator's notice to the parking, with a new car. */
export async function addCar(page: Page, plate: string): Promise<void> {
  await open(page, 'Parking');
  await press(page, 'Next');
  await press(page, /Brak, Dodaj/);
  await page.getByRole('textbox', { name: /Numer rejestracyjny/ }).fill(plate);
  await press(page, 'Dodaj');
  await press(page, 'Ok');
  // The new plate is looked for as the app tidies it: ` gd 555aa ` becomes `GD 555AA`.
  await press(page, plate.trim().toUpperCase());
}

/** From the home screen to the motorways, with a new vehicle. */
export async function addVehicle(page: Page, plate: string): Promise<void> {
  await open(page, 'AllEtoll');
  await press(page, 'Add a vehicle');
  await page.getByRole('textbox', { name: /Number plate/ }).fill(plate);
  await press(page, 'Add a vehicle');
  await expect(page.getByText('No active tickets')).toBeVisible();
}

export async function chooseRoute(page: Page, motorway: RegExp, entry: string, exit: string): Promise<void> {
  await choose(page, motorway);
  await choose(page, 'Entry');
  await press(page, entry);
  // Entries and exits are both plain buttons with the names of junctions. Without this wait the
  // exit could be pressed in the list of entries.
  await expect(page.getByRole('heading', { name: 'Choose the exit' })).toBeVisible();
  await press(page, exit);
  await expect(page.getByRole('radio', { name: 'Now' })).toBeVisible();
}
