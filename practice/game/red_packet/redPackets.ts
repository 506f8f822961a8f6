/*
 * Builds the red packets of one activity day and keeps them in `rains`, so that callers with the
 * same `lords` array, run and day get the same objects. A call with another run or day builds a
 * new set, which takes the place of the old one.
 */
import { ACTIVITY_TYPE, REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { runOf } from '../activity/festivals';
import { draw } from '../dice';
import type { Player } from '../Player';
import { endOf } from '../time';
import { type Contents, RedPacket } from './RedPacket';

const { COIN, GOLD, FOOD, ORDERS } = Kind;
const DAY = 86_400;

/** Packets of a day, the best ones at its end. */
const PACKETS: readonly Contents[] = [
  { kind: COIN, total: 600_000, shares: 30 },
  { kind: FOOD, total: 300_000, shares: 30 },
  { kind: GOLD, total: 500, shares: 25 },
  { kind: COIN, total: 1_000_000, shares: 40 },
  { kind: ORDERS, total: 120, shares: 25 },
  { kind: GOLD, total: 888, shares: 30 },
  { kind: COIN, total: 1_888_000, shares: 50 },
  { kind: GOLD, total: 1288, shares: 40 },
];

/** Present packets by server, shared by its players. */
const rains = new WeakMap<readonly Player[], { day: string; packets: readonly RedPacket[] }>();

/** Packets of an activity day. */
export function packetsOf(day: number, lords: readonly Player[]): readonly RedPacket[] {
  const run = runOf(ACTIVITY_TYPE.HONGBAO);
  const key = `${run?.number} ${day}`;
  const known = rains.get(lords);
  if (known?.day === key) return known.packets;
  const length = (endOf(DAY) - Date.now()) / 1000;
  // Days count from 1, so day 1 begins at the run's start; times here are in seconds.
  const dawn = (run?.startTime ?? 0) + (day - 1) * length;
  const throwers = draw(lords, PACKETS.length);
  const packets = PACKETS.map((contents, index) => {
    // Each packet starts in the middle of its eighth of the day: index 0 at 1/16 of the length,
    // index 7 at 15/16.
    const start = Math.round(dawn + ((index + 0.5) / PACKETS.length) * length);
    return new RedPacket(throwers[index], start, contents, lords);
  });
  rains.set(lords, { day: key, packets });
  return packets;
}
