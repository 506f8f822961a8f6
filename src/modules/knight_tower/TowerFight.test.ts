/*
 * Checks how TowerFight keeps knights, bridges and strikes. The tests share one UpdateManager on
 * the screen's root, but each gets a new fight, so no knights or losses carry over.
 */
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { UpdateManager } from '@/core/manager/UpdateManager';
import { screen } from '@/engine';
import { KnightMoveInfo } from '@/network/protocol/ProtocolKnightTower';
import { TowerFight } from './TowerFight';

let fight: TowerFight;
beforeAll(() => {
  screen.root.addComponent(UpdateManager);
});
beforeEach(() => {
  fight = new TowerFight();
});

const ride = (name: string, channel: number, time = 7, server_id = 's1') =>
  Object.assign(new KnightMoveInfo(), { name, channel, time, server_id });
const rides = () => fight.knights.map(({ name, channel }) => `${name} ${channel}`);

test('knights keep their places; whoever is told again, by name and server, rides elsewhere', () => {
  fight.takeMoves([ride('甲', 0), ride('乙', 2)]);
  // The same name from s2 is another knight and goes to the end, while 乙 changes bridge in his old
  // place.
  fight.takeMoves([ride('乙', 1), ride('甲', 3, 7, 's2')]);
  expect(rides()).toEqual(['甲 0', '乙 1', '甲 3']);
  fight.forgetRides();
  expect(rides()).toEqual(['甲 0', '乙 0', '甲 0']);
});

test('a ride of more than 10000 seconds is none', () => {
  fight.takeMoves([ride('甲', 1, 10_000), ride('乙', 1, 10_001)]);
  expect(rides()).toEqual(['甲 1', '乙 0']);
});

test('a bridge is ridden for as long as its last knight needs', () => {
  fight.setOut(ride('甲', 2, 7));
  // A ride of 7 seconds still holds bridge 2 at second 6 and frees it at second 7.
  const seen = [0, 6, 7].map((seconds) => {
    vi.setSystemTime(Date.UTC(2024, 4, 15, 4, 0, seconds));
    return [1, 2].map((bridge) => fight.isRidden(bridge));
  });
  expect(seen).toEqual([
    [false, true],
    [false, true],
    [false, false],
  ]);
});

test('each strike has cost the boss what he has lost since the one before; namesakes count apart', () => {
  fight.resume(100);
  // From 100, 150 costs 50. The lower 140 costs 0 and does not move the mark, so 210 costs 60; s0
  // has 50 + 60 = 110.
  const losses = [150, 140, 210].map((lost, index) =>
    fight.takeStrike({ name: '甲', server_id: `s${index % 2}` }, lost),
  );
  expect(losses).toEqual([50, 0, 60]);
  expect(fight.strikers).toEqual([
    { name: '甲', server_id: 's0', loss: 110 },
    { name: '甲', server_id: 's1', loss: 0 },
  ]);
});
