/** Metro's list of the files of a folder. */
interface RequireContext {
  (file: string): any;
  keys(): string[];
}

interface NodeRequire {
  context(
    folder: string,
    deep?: boolean,
    filter?: RegExp,
    mode?: 'sync' | 'eager' | 'lazy' | 'lazy-once',
  ): RequireContext;
}
