import { CompetitionStatus, RoundStage } from '@/core/enum/CompetitionEnum';
import { FIRST_ROUND, roundPlanOf } from '@/rules/competition';

/** Step of a competition with a constant state. */
export interface Step {
  readonly status: CompetitionStatus;
  /** Number of the round from 1; 0 before the first. */
  readonly round: number;
  readonly phase: RoundStage;
  /** Length in seconds of the tables. */
  readonly seconds: number;
  /** Largest real length, since the client's countdown ends then. */
  readonly longest: number;
  /** End in seconds from the start of its stage, as the client counts. */
  readonly end: number;
}

const { Close, Final, Top128, First } = CompetitionStatus;
const { NONE, READY, ROB, FORMATION, REST, BATTLE } = RoundStage;

/** Number of rounds in which nobody is eliminated; later two defeats do so. */
const FIRST_ROUNDS = 2;
const LENGTHS = {
  break: 7200,
  signUp: 9000,
  firstRound: 900,
  ready: 600,
  rob: 600,
  formation: 600,
  rest: 480,
  battle: 480,
} as const;
const EVER = Number.POSITIVE_INFINITY;

/** Steps of a competition, including the time in which its last bracket is shown. */
export function stepsOf(isLocal: boolean): Step[] {
  const steps: Step[] = [
    { status: First, round: 0, phase: READY, seconds: LENGTHS.signUp, longest: EVER, end: 0 },
    ...Array.from({ length: FIRST_ROUNDS }, (_, index) => {
      const [round, seconds] = [index + 1, LENGTHS.firstRound];
      const end = round * FIRST_ROUND;
      return { status: First, round, phase: NONE, seconds, longest: FIRST_ROUND, end };
    }),
  ];
  for (let status: CompetitionStatus = Top128; status >= Final; status--) {
    steps.push(...stageOf(isLocal, status));
  }
  const pause = { status: Close, round: 0, phase: NONE, seconds: LENGTHS.break };
  return [...steps, { ...pause, longest: EVER, end: 0 }];
}

function stageOf(isLocal: boolean, status: CompetitionStatus): Step[] {
  const { rounds, length, robEnd, formationEnd, restEnd } = roundPlanOf(isLocal, status);
  const phases = [
    [ROB, LENGTHS.rob, 0, robEnd],
    [FORMATION, LENGTHS.formation, robEnd, formationEnd],
    [REST, LENGTHS.rest, formationEnd, restEnd],
    [BATTLE, LENGTHS.battle, restEnd, length],
  ] as const;
  return [
    { status, round: 0, phase: READY, seconds: LENGTHS.ready, longest: EVER, end: 0 },
    ...Array.from({ length: rounds }, (_, index) =>
      phases.map(([phase, seconds, start, stop]) => {
        const [round, end] = [index + 1, index * length + stop];
        return { status, round, phase, seconds, longest: stop - start, end };
      }),
    ).flat(),
  ];
}
