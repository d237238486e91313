/**
 * Runs in the exported page, before the app, and sees nothing else of this file. It fetches what every start needs
 * beside the app's script, and later each screen together with the shared parts that it needs.
 */
export function loadScripts(names) {
  const { folder, beforeLogin, firstScreens, login, member, languages, textsEnd, otherLanguages } = names;
  const textsOf = (language) => language + textsEnd;
  const add = (tag, fields) => document.head.appendChild(Object.assign(document.createElement(tag), fields));

  /** Expo's own way to fetch and run a script, once the app has set it. */
  let load;
  const ahead = {};
  const run = async (name) => (await ahead[name]) || load(folder + name);

  async function loadWithParts(path) {
    const name = path.replace(folder, '');
    const begins = (start) => new RegExp(`^(${start})`).test(name);
    const [label] = name.split('-');
    if (languages.includes(label)) return run(textsOf(label));
    if (name === otherLanguages) return run(name);
    if (begins(firstScreens)) return run(login);
    const parts = Promise.all((begins(beforeLogin) ? [login] : [login, member]).map(run));
    if (name === 'shared') return parts;
    if (begins('memberScreens')) {
      // The table of addresses needs no parts. The screen that it leads to will, and tells if they fail.
      parts.catch(() => {});
      return run(name);
    }
    // It is fetched at once, but must not run before its parts are there.
    const link = add('link', { rel: 'preload', as: 'script', href: path });
    return parts.then(() => run(name)).finally(() => link.remove());
  }

  Object.defineProperty(globalThis, '__loadBundleAsync', {
    configurable: true,
    set(value) {
      load = value;
    },
    get: () => load && loadWithParts,
  });

  // A guess at what `checkLanguage` will choose. A wrong one only loses the head start.
  let language = navigator.language.split('-')[0];
  try {
    language = localStorage.getItem('@quintaro_lang') ?? language;
  } catch {
    // Forbidden: nothing was chosen.
  }
  const isOther = !['pl', 'en'].includes(language);
  const texts = languages.includes(language) ? [textsOf(language)] : [];
  for (const name of [...texts, login, ...(isOther ? [otherLanguages] : [])]) {
    ahead[name] = new Promise((tell) =>
      add('script', { src: folder + name, onload: () => tell(true), onerror: () => tell(false) }),
    );
  }

  // While the scripts are under way the page has nothing to do. The first sorting by a language and the first line
  // in each typeface take long, so they are done now.
  setTimeout(async () => {
    new Intl.Collator().compare('a', 'b');
    const faces = ['Regular', 'Medium', 'SemiBold'].map((weight) => `16px Poppins-${weight}`);
    await Promise.allSettled(faces.map((font) => document.fonts.load(font)));
    for (const font of faces) {
      const line = document.body.appendChild(document.createElement('p'));
      Object.assign(line, { textContent: 'Zelvora', style: `font: ${font}` }).getBoundingClientRect();
      line.remove();
    }
  });
}
