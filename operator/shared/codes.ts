import Code128 from 'jsbarcode/bin/barcodes/CODE128/CODE128_AUTO';
import { encode } from 'uqr';

/** The rows of a QR code, "1" for dark and "0" for light, with so many light modules around them. */
export const qrModules = (value: string, border = 0): string[] =>
  encode(value, { ecc: 'M', border }).data.map((row) => row.map(Number).join(''));

/** The one row of a CODE128 barcode, "1" for dark and "0" for light. */
export function barcodeModules(value: string): string {
  if (!/^[ -~]+$/.test(value)) throw new Error(`No barcode holds "${value}"`);
  return new Code128(value, {}).encode().data;
}
