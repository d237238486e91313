import { carService } from './carService';
import { exchangeOffice } from './exchangeOffice';
import { exchangeRates } from './rates';

/** Sites of partners, which the app shows in a browser of its own, and the rates of currencies. */
export const partners = [carService, exchangeOffice, exchangeRates];
