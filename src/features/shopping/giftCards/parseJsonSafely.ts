/** The value of a JSON text, or the `fallback` where it is none. */
export default function parseJsonSafely({
  content,
  fallback = '',
}: {
  content: string;
  fallback?: unknown;
}): unknown {
  try {
    return JSON.parse(content);
  } catch (error) {
    console.warn(error);
    return fallback;
  }
}
