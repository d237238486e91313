/** The places of the pages, as the parameter `tabIndex` names them. */
export const TAB = { room: '0', history: '1', plans: '2', referrals: '4' } as const;

export type TabIndex = (typeof TAB)[keyof typeof TAB];
