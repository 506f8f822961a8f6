import { ServerNewEnum, ServerStateEnum } from '@/core/enum/ServerEnum';

export interface GameServer {
  readonly id: string;
  readonly name: string;
  readonly state: ServerStateEnum;
  readonly is_new: ServerNewEnum;
}

const { OPENED, BUSY, FULLED, MAINTAIN } = ServerStateEnum;
const { NEW, OLD } = ServerNewEnum;

/** Game servers to choose from. All are this one, but each has its own roles. */
export const servers: readonly GameServer[] = [
  { id: '1', name: '[1区]桃园结义', state: BUSY, is_new: OLD },
  { id: '2', name: '[2区]虎牢雄关', state: OPENED, is_new: OLD },
  { id: '3', name: '[3区]官渡烽烟', state: FULLED, is_new: OLD },
  { id: '4', name: '[4区]赤壁鏖兵', state: MAINTAIN, is_new: OLD },
  { id: '11', name: '双线[11区]卧龙出山', state: OPENED, is_new: OLD },
  { id: '12', name: '双线[12区]三分天下', state: OPENED, is_new: NEW },
];

export function findServer(id: string): GameServer | undefined {
  return servers.find((server) => server.id === id);
}

/** Whether players can enter a server, as they can while it is full: the client shows them a green light there. */
export function isOpen({ state }: GameServer): boolean {
  return state !== MAINTAIN;
}

/** Name of a server without its number, as used across servers. */
export const homeNameOf = (id: string): string => findServer(id)?.name.replace(/^.*\]/, '') ?? '';
