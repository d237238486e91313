/** The one encoder that we need, without the library's drawing. */
declare module 'jsbarcode/bin/barcodes/CODE128/CODE128_AUTO' {
  export default class Code128 {
    constructor(value: string, options: object);
    /** `data` has a "1" for each dark module and a "0" for each light one. */
    encode(): { data: string };
  }
}
