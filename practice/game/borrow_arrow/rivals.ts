import { Dice } from '../../battle/Dice';
import type { Run } from '../activity/festivals';
import lords from '../new_world/data/lords.json';
import servers from '../new_world/data/servers.json';

/** Merit of the best simulated lord at the end. */
const MOST = 9600;

/** Simulated lord with his present merit. */
export interface Rival {
  readonly name: string;
  readonly serverName: string;
  readonly value: number;
}

/** Simulated lords of other servers, the best first; each run has other winners. */
export function rivalsIn({ number, startTime, endTime }: Run): Rival[] {
  const passed = Math.min(1, (Date.now() / 1000 - startTime) / (endTime - startTime));
  return lords
    .map(({ id, name, server }) => {
      const zeal = new Dice(id + number * 1000).next() ** 3;
      const serverName = servers.find((one) => one.id === server)?.name ?? '';
      return { name, serverName, value: Math.floor(MOST * zeal * passed) };
    })
    .filter(({ value }) => value > 0)
    .sort((one, other) => other.value - one.value);
}
