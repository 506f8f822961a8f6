import { StaticData } from '@/static_data/StaticData';
import type { ServerEntry, ServerListData } from './channels/ChannelTypes';

/** Tab of the server list. */
export interface ServerGroup {
  list: ServerEntry[];
  /** Holds the player's own servers. */
  is_common_use: boolean;
  /** The tab's title in place of the usual one; both take `start` and `end`. */
  prefix: string;
  start: number;
  end: number;
}

/** Servers of one tab, by their numbers. */
const RANGE = 10;

/** Words in the names of numbered servers that set a family of them apart, the most telling first. */
const FAMILIES = [
  'server.lbl.text10',
  'server.lbl.text3',
  'server.lbl.text0',
  'server.lbl.text2',
  'server.lbl.text1',
];

/** Reads what a list delivers as text or number; anything else counts as 0. */
export function toInt32(value: unknown): number {
  return Number(value) | 0;
}

/** Leaves out what is no list, and servers without a name: one bad entry must not keep all players out. */
export function readServerList(answer: ServerListData): ServerListData {
  const lists = Object.entries(answer).filter(([, list]) => Array.isArray(list));
  const { servers, ...others }: ServerListData = Object.fromEntries(lists);
  const isNamed = (server: Partial<ServerEntry> | null) => typeof server?.name === 'string';
  return servers ? { ...others, servers: servers.filter(isNamed) } : others;
}

/** The number in a server's name, which stands in brackets if it has any: "[3区] 1900". */
export function getNameIdxFunc(name: string): number {
  const numbered = /\[(.*)\]/s.exec(name)?.[1] ?? name;
  return toInt32(numbered.replace(/\D/g, ''));
}

/** Lays the servers out for the server list: the player's own first, then each family, the newest first. */
export function groupServers(
  servers: readonly ServerEntry[],
  lastServers: readonly string[],
): Map<string, ServerGroup> {
  const groups = new Map<string, ServerGroup>();
  const own = servers.filter(
    ({ id, role_level }) => toInt32(role_level) > 0 || lastServers.includes(String(id)),
  );
  groups.set('own', { list: own, is_common_use: true, prefix: '', start: 0, end: 0 });

  const { preLoaded } = StaticData.instance;
  const families = FAMILIES.map((key) => preLoaded.getLangByKey(key));
  const familyOf = ({ name }: ServerEntry) =>
    families.find((family) => name.includes(family) && toInt32(name.replace(/\D/g, '')) > 0) ?? '';
  for (const family of [...families, '']) {
    const members = servers.filter((server) => familyOf(server) === family);
    const pattern = family && family + preLoaded.getLangByKey('server.choose.text6');
    addRanges(groups, members, family, pattern);
  }
  return groups;
}

function addRanges(
  groups: Map<string, ServerGroup>,
  servers: readonly ServerEntry[],
  family: string,
  prefix: string,
): void {
  const ranges = new Map<number, ServerEntry[]>();
  for (const server of servers) {
    const range = Math.max(0, Math.ceil(getNameIdxFunc(server.name) / RANGE) - 1);
    ranges.set(range, [...(ranges.get(range) ?? []), server]);
  }
  for (const [range, list] of [...ranges].sort(([one], [other]) => other - one)) {
    const start = range * RANGE + 1;
    const end = start + RANGE - 1;
    groups.set(`${family}${start}`, { list, is_common_use: false, prefix, start, end });
  }
}
