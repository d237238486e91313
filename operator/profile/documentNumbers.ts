/** The sum of the digits, each times its weight. */
const weighted = (digits: string, weights: number[]) =>
  weights.reduce((sum, weight, at) => sum + weight * Number(digits[at]), 0);

/** "YYYY-MM-DD". The month also carries the century. */
export function peselBirthDay(pesel: string): string {
  const month = Number(pesel.slice(2, 4));
  const century = [19, 20, 21, 22, 18][Math.floor(month / 20)];
  return `${century}${pesel.slice(0, 2)}-${String(month % 20).padStart(2, '0')}-${pesel.slice(4, 6)}`;
}

export const isPesel = (pesel: string) =>
  /^\d{11}$/.test(pesel) &&
  weighted(pesel, [1, 3, 7, 9, 1, 3, 7, 9, 1, 3, 1]) % 10 === 0 &&
  !Number.isNaN(Date.parse(peselBirthDay(pesel)));

/** Of a Polish identity card. Its check digit is let pass, so that anybody can make one up. */
export const isCardNumber = (number: string) => /^[A-Z]{3} ?\d{6}$/.test(number);

export const isAdult = (birthDay: string, now: number) =>
  `${Number(birthDay.slice(0, 4)) + 18}${birthDay.slice(4)}` <= new Date(now).toISOString().slice(0, 10);
