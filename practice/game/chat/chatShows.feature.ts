/*
 * Answers requests to show a piece of equipment, a general, a confidant or a medal by announcing
 * it in the chat. Each handler looks up a row and passes it to show, with type1 as the channel;
 * show builds a coloured link and gives it to tellAll, which also remembers it. Requests that find
 * no row end silently.
 */
import { ChatShowType } from '@/core/enum/ChatEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { GeneralJson } from '@/static_data/GeneralJson';
import { MedalConfig } from '@/static_data/MedalConfig';
import { SeniorMedalJson } from '@/static_data/SeniorMedalJson';
import { rowsOf } from '../../tables';
import { findItem, rowOf } from '../equipment/items';
import { feature } from '../feature';
import { table } from '../table';
import { hears, tellAll } from './chatLines';

const { EQUIPMENT, GENERAL, CONFIDANT, MEDAL } = ChatShowType;

const qualities = rowsOf<{ color: string }>('Types', 'ItemQuality.0.Type');
const generals = table(GeneralJson);
const medals = table(MedalConfig);
const seniorMedals = table(SeniorMedalJson);

interface Thing {
  readonly name: string;
  readonly qualityType?: number;
}

/** Links in the chat to a player's goods, which show their details. */
export default feature((player, service) => {
  const { on } = service;

  const show = (
    channel: number,
    kind: ChatShowType,
    id: number,
    thing?: Thing | null,
    level = 1,
  ) => {
    // The player must belong to the channel himself: one whose corps_id is 0 can't announce
    // anything to a corps.
    if (!thing || !hears(player, { channel, text: '', about: player })) return;
    // Turns a table colour such as 0xff0000 into #ff0000; a quality without a row gives white.
    const color = qualities[thing.qualityType ?? 0]?.color.replace('0x', '#') ?? '#ffffff';
    const name = `<a href='event:${kind},${id},${level}'>${thing.name}</a>`;
    const text = `<font color='#20EF4C'>${player.name}</font>展示了<font color='${color}'>${name}</font>`;
    tellAll({ channel, about: player, text }, service);
  };

  on(Protocol.C_2_S_SHOW_EQUIPMENT, ({ type1, itemId }) => {
    const item = findItem(player, itemId);
    // The link carries the item's kind instead of the id of this one piece.
    if (item) show(type1, EQUIPMENT, item.kind, rowOf(item));
  });
  on(Protocol.C_2_S_SHOW_GENERAL, ({ type1, generalId }) => {
    const isHis = player.generals.some(({ id }) => id === generalId);
    if (isHis) show(type1, GENERAL, generalId, generals.getItemById(generalId));
  });
  on(Protocol.C_2_S_SHOW_BOSOM_FRIEND, ({ type1, bosom_friend_id: id }) => {
    const lady = player.confidants.has(id) ? player.courtship.find(id) : undefined;
    if (lady) show(type1, CONFIDANT, id, lady.row, lady.dearLv);
  });
  on(Protocol.C_2_S_SHOW_MEDAL, ({ type1, itemId: id }) =>
    show(type1, MEDAL, id, medals.getItemById(id) ?? seniorMedals.getItemById(id)),
  );
});
