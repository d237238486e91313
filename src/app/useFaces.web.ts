/** In browsers the page itself names the typefaces, and fetches them beside the script: `public/index.html`. */
export const useFaces = (): boolean => true;
