/** An entry of the remote configuration. Values are texts, whatever they mean. */
export interface RemoteConfig {
  name: string;
  value: string | null;
}

/**
 * The entries as the settings read them: `root_<key>` stands for everybody, `<user_id>_<key>` for one user.
 * Entries without a usable name are passed over.
 */
export function configList(entries: readonly RemoteConfig[], userId: string | number | undefined) {
  const usable = entries.filter((entry) => typeof entry?.name === 'string');
  const values = new Map<string, string>();
  for (const { name, value } of usable) if (value != null) values.set(name, String(value));

  const isOwn = (name: string) => userId !== undefined && name.startsWith(`${userId}_`);
  const root = (key: string) => values.get(`root_${key}`);
  const own = (key: string) => (userId === undefined ? undefined : values.get(`${userId}_${key}`));
  const get = (key: string) => own(key) ?? root(key);

  return {
    root,
    own,
    /** The user's value, else that for everybody. */
    get,
    need(key: string): string {
      const value = get(key);
      if (value === undefined) throw new Error(`${key} is missing`);
      return value;
    },
    /** The user can only be let in where everybody is kept out. */
    available: (module: string) => {
      const forAll = root(`module:${module}`);
      return forAll === '0' ? own(`module:${module}`) : forAll;
    },
    /** The switches of one family: first those of everybody, then the user's own, by the text behind the colon. */
    switches(marker: string, of: 'everybody' | 'user'): [key: string, isOn: boolean][] {
      return usable
        .filter(({ name }) => name.includes(marker) && isOwn(name) === (of === 'user'))
        .map(({ name, value }) => [name.slice(name.indexOf(':') + 1), Boolean(Number(value))]);
    },
  };
}

export type ConfigList = ReturnType<typeof configList>;
