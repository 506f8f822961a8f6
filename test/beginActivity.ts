/*
 * Sends the client two messages about one activity, with the same type and span: first its day and
 * value, then the offer as JSON text.
 */
import type { ACTIVITY_TYPE } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import type { GameServer } from './gameServer';

interface Span {
  readonly startTime: number;
  readonly endTime: number;
}
/**
 * Wide enough that an activity counts as running unless a test sets its own times.
 */
const ALWAYS: Span = { startTime: 0, endTime: 2 ** 31 };

/** Begins an activity, and tells what it offers. */
export function beginActivity(
  server: GameServer,
  activityType: ACTIVITY_TYPE,
  offer: unknown = {},
  { value = 0, startTime = ALWAYS.startTime, endTime = ALWAYS.endTime } = {},
): void {
  const activity = { activityType, startTime, endTime };
  const activityInfo = JSON.stringify(offer);
  server.answer(Protocol.S_2_C_ACTIVITY_DAY, { ...activity, value });
  server.answer(Protocol.S_2_C_ACTIVITY_INFO, { ...activity, index: 0, activityInfo });
}
