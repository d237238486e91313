/** A consent as the operator keeps it for a user. It goes back as it came, with only `value` changed. */
export interface Agreement {
  uuid: string;
  name: string;
  type: string;
  group: string;
  /** The text, with links in HTML. */
  description?: string | { translation?: string };
  /** Without it the user may not go on. */
  required: number;
  value: number | boolean;
}

/** Whether the user may go on. Consents that no list shows count too. */
export const areRequiredGiven = (agreements: Agreement[]): boolean =>
  agreements.every(({ required, value }) => !Number(required) || Number(value));

export const agreementText = ({ description }: Agreement): string =>
  (typeof description === 'string' ? description : description?.translation) ?? '';
