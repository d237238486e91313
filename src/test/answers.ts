/** Every request gets this answer from now on. */
export function answerAll(status: number, body = ''): void {
  global.fetch = jest.fn(async () => ({ status, ok: status < 300, text: async () => body })) as any;
}
