/*
 * Answers the client's requests about the offices of a nation: who holds them, what they pay and
 * which orders they allow. Ranks, feats and rights come from the court, which the handlers fetch
 * through the chancery on each request, while the player's counts for the day limit salary and
 * orders to one each. The full list of officials goes out as an opening message, pages of packed
 * records and a closing message.
 */
import { limits } from '@/config/settings';
import { NATION_ISSUE_TYPE, NATION_POS_TYPE } from '@/core/enum/NationEnum';
import { REWARD_GOODS_TYPE as Kind, NATION_RIGHT_TYPE as Right } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { OfficerInfo } from '@/network/protocol/ProtocolNation';
import { MAIN_OFFICES, salaryIn } from '@/rules/nation';
import { NationPosJson } from '@/static_data/NationPosJson';
import { NationPosSalLevelJson } from '@/static_data/NationPosSalLevelJson';
import { pack } from '../../link/codec';
import { feature } from '../feature';
import type { Player } from '../Player';
import { table } from '../table';
import { Chancery } from './Chancery';
import { POLITICS, WAR } from './courtTexts';

/** Lowest level with access to the court. */
const LEAST_LEVEL = 20;
const TOO_LOW = 1;
/** Number of officials in one message. */
const PAGE = 12;
/** Bytes before the records: the message's id, and the offset at which they end. */
const HEAD_BYTES = 6;
/**
 * Must equal the packed size of one OfficerInfo, as the end offset of a page is computed from it
 * and not measured.
 */
const RECORD_BYTES = 14 + limits.MAX_ACCOUNT_NAME_LEN;
const [SALARY, ORDER] = ['nation salary', 'nation order'];

const offices = table(NationPosJson);
const salaries = table(NationPosSalLevelJson);

/** Orders of the two highest officials, and the chat lines that follow them. */
const ORDERS = [
  [NATION_POS_TYPE.CHENG_XIANG, NATION_ISSUE_TYPE.CHENG_XIANG, POLITICS],
  [NATION_POS_TYPE.DA_SI_MA, NATION_ISSUE_TYPE.DA_SI_MA, WAR],
] as const;

/** Offices of the player's nation, their salary, and the orders that they may give. */
export default feature((player, service) => {
  const { on, send, gain } = service;
  const { today } = player;
  const chancery = new Chancery(player, service);
  // Adds to the feats the player already has, so it must run once for a player; a second call
  // would add them again. It precedes the handlers, so the first answer already shows his office.
  if (player.isVeteran) chancery.court.receive(player);

  on(Protocol.C_2_S_LOAD_MAIN_INFO, () => {
    const { court } = chancery;
    const ret = player.level < LEAST_LEVEL ? TOO_LOW : 0;
    const officerInfos = court.officials.slice(0, MAIN_OFFICES).map((official) => ({
      playerName: official.name,
      officer: official.office,
      isHasAuth: Number(court.mayDo(official, Right.REWARD)),
    }));
    send(Protocol.S_2_C_LOAD_MAIN_INFO, { ret, officer: player.office, officerInfos });
  });

  on(Protocol.C_2_S_LOAD_KING_OFFICER_INFO, () => {
    const { court } = chancery;
    const recordOf = (official: Player, index: number) =>
      pack(OfficerInfo, {
        playerName: official.name,
        officer: official.office,
        feat: court.featOf(official),
        rank: index + 1,
      });
    const records = court.officials.map(recordOf);
    send(Protocol.S_2_C_LOAD_KING_OFFICER_INFO_BEGIN, {
      selfFeat: court.featOf(player),
      selfFeatRank: court.rankOf(player),
      isDrawSalary: today.get(SALARY),
    });
    // With 24 officials this sends two pages of twelve; the last page may be shorter, and without
    // officials none is sent.
    for (let first = 0; first < records.length; first += PAGE) {
      const page = records.slice(first, first + PAGE);
      const end = Buffer.alloc(2);
      end.writeUInt16LE(HEAD_BYTES + page.length * RECORD_BYTES);
      send(Protocol.S_2_C_LOAD_KING_OFFICER_INFO, {}, end, ...page);
    }
    send(Protocol.S_2_C_LOAD_KING_OFFICER_INFO_END, {});
  });

  on(Protocol.C_2_S_GET_SALARY, () => {
    const { court } = chancery;
    const level = offices.getOfficeAttrById(player.office, 'salaryLevel') ?? 0;
    const earned = salaries.getSalaryVal(court.featOf(player), level);
    const value = salaryIn(player.office, earned);
    // An amount of zero is refused too, which leaves the day's salary undrawn.
    const isDue = court.mayDo(player, Right.SALARY) && today.get(SALARY) === 0 && value > 0;
    if (isDue) {
      today.add(SALARY);
      gain({ costType: Kind.GOLD, value });
    }
    send(Protocol.S_2_C_GET_SALARY, { ret: isDue ? 0 : 1 });
  });

  /** Gives an order, once a day for each of the two offices. */
  on(Protocol.C_2_S_OFFICER_ISSUE_ORDER, ({ issueType }) => {
    // Office and order must match: the holder of one office cannot give the order of the other.
    const order = ORDERS.find(([office, type]) => office === player.office && type === issueType);
    const isHeard = order && today.get(ORDER) === 0;
    send(Protocol.S_2_C_OFFICER_ISSUE_ORDER, { ret: isHeard ? 0 : 1 });
    if (!isHeard) return;
    // Counted for the player and only once the order is accepted, so a refused request does not
    // use up the day.
    today.add(ORDER);
    const [, type, sayings] = order;
    chancery.announce(player, type, sayings);
    if (type === NATION_ISSUE_TYPE.CHENG_XIANG) chancery.giveToAffair();
  });
});
