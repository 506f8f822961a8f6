import { CompetitionStatus } from '@/core/enum/CompetitionEnum';

export interface ScheduleEntry {
  readonly stage: CompetitionStatus;
  /** "year-month-day hours:minutes:seconds" */
  readonly moment: string;
}

/** Reads when the stages begin, the first one first; nothing from a text that says something else. */
export function readSchedule(config: string): ScheduleEntry[] {
  const moments = new Map(Object.entries(Object(parse(config))));
  const { First, Final } = CompetitionStatus;
  const stages = Array.from({ length: First }, (_, index) => First - index);
  return stages.flatMap((stage) => {
    const moment = moments.get(String(stage));
    return stage >= Final && typeof moment === 'string' ? { stage, moment } : [];
  });
}

function parse(text: string): unknown {
  try {
    return text === '' ? null : JSON.parse(text);
  } catch {
    console.error('The schedule of the competition cannot be read');
    return null;
  }
}
