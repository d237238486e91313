import { readPicked } from '#/ui/forms/pickedDate';
import type { Junction, Trip } from '../requests';

const DAYS_BACK = 5;
const DAYS_AHEAD = 60;

/** What the user has chosen so far. */
export interface Plan {
  motorway?: string;
  entry?: Junction;
  exit?: Junction;
  /** "YYYY-MM-DD" and "HH:mm" as Poland's clocks show it; empty while they aren't picked. */
  day: string;
  hour: string;
}

/** The earliest and the latest start. The service judges the rest. */
export function startWindow(now: Date): { minimumDate: Date; maximumDate: Date } {
  const dayAt = (days: number) => new Date(now.getFullYear(), now.getMonth(), now.getDate() + days);
  return { minimumDate: dayAt(-DAYS_BACK), maximumDate: new Date(dayAt(DAYS_AHEAD + 1).getTime() - 1) };
}

export function isStartValid({ day, hour }: Plan, now: Date): boolean {
  const start = day && hour ? readPicked(`${day}T${hour}`, now) : undefined;
  const { minimumDate, maximumDate } = startWindow(now);
  return start !== undefined && start >= minimumDate && start <= maximumDate;
}

/** What the service is asked; nothing while a step is open. */
export function tripOf(plan: Plan, now: Date): Trip | undefined {
  const { motorway, entry, exit, day, hour } = plan;
  if (!motorway || !entry || !exit || !isStartValid(plan, now)) return undefined;
  return {
    ticket_start_at: `${day} ${hour}`,
    motorway,
    start_junction_id: entry.id,
    end_junction_id: exit.id,
  };
}

export interface StepProps {
  plan: Plan;
  onChange: (change: Partial<Plan>) => void;
}
