import parseJsonSafely from './parseJsonSafely';

export interface ManualPoint {
  label?: string;
  stepsData: string[];
}

const isText = (value: unknown) => typeof value === 'string';

/** The points of a manual. People type these texts, so only what can be shown is taken. */
export function readManual(content: string | null | undefined): ManualPoint[] {
  const points = content ? parseJsonSafely({ content, fallback: [] }) : [];
  if (!Array.isArray(points)) return [];
  return points
    .map((point) => ({
      label: isText(point?.label) ? point.label : undefined,
      stepsData: Array.isArray(point?.stepsData) ? point.stepsData.filter(isText) : [],
    }))
    .filter(({ label, stepsData }) => label || stepsData.length);
}
