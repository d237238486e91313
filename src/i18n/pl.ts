import countryNames from './dictionaries/country-names.json';
import extraStrings from './dictionaries/extra-strings.json';
import own from './dictionaries/pl.json';
import more from './more/pl.json';

// What every start needs, so browsers get it in one file: the tables under all languages, and Polish.
export const shared = [extraStrings, countryNames];
export const polish = [more, own];
