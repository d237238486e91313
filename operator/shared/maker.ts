/** The company behind the wallet, as histories and documents name it. */
export const MAKER = 'Brellum';
