/*
 * Plays both sides of the bond between a lord and his followers. As an overlord the player draws a
 * daily tax and may release followers; as a follower he gets rewards for his overlord's deeds. The
 * bond is one field, overlord, on the follower, and the list of followers is worked out from it at
 * each use, so changing that field is enough. Counters in player.today limit the tax and each kind
 * of reward to one a day, and the lords concerned speak up in the private chat after a pause.
 */
import { ChatMsgType } from '@/core/enum/ChatEnum';
import { ServerRetEnum } from '@/core/enum/ServerRetEnum';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import {
  bonusOfLiege,
  MajestyReward,
  MOST_FOLLOWERS,
  NEEDED_ORDERS,
  NEEDED_VITALITY,
} from '@/rules/followers';
import { tell } from '../chat/chatLines';
import type { Sayings } from '../chat/chatTexts';
import { later, pause, speakAs } from '../chat/chatVoices';
import { feature } from '../feature';
import { neighbours, portraitOf } from '../homes';
import type { Player } from '../Player';
import { officeOf } from '../protect/offices';
import { RELEASED, REWARDED, TRIBUTE } from './followerTexts';

const { SUCCESS, FAILED } = ServerRetEnum;
/** Daily tax for each level of a follower. */
const TAX = 200;
/**
 * Name of the daily counter that goes from 0 to 1 when the tax is drawn; the client gets 1 minus
 * it as the draws left.
 */
const TAXED = 'sub-city reward';
/** Rewards for the overlord's deeds before his bonus, with the names of their daily counters. */
const REWARDS = {
  [MajestyReward.ORDERS]: { costType: Kind.ORDERS, value: 10, key: 'majesty orders' },
  [MajestyReward.VITALITY]: { costType: Kind.FOOD, value: 20_000, key: 'majesty vitality' },
} as const;
/** Deeds of a simulated lord: at midnight, and in each hour since. */
const DEEDS = { orders: [45, 5], vitality: [20, 10] } as const;
const VIP = { perLevel: 1 / 40, most: 15 } as const;

/** Conquered lords, who pay taxes to their conqueror and profit from his deeds. */
export default feature((player, service) => {
  const { on, send, atLogin, gain, lords } = service;
  const { today } = player;
  const followers = () => neighbours(service).filter(({ overlord }) => overlord === player);

  /** A veteran account has an overlord and followers of its own. */
  atLogin(() => {
    // Runs at each login, so a veteran who already has an overlord keeps his bonds as they are.
    if (!player.isVeteran || player.overlord) return;
    const peers = lords().filter(
      ({ info, overlord }) => info.country_id === player.info.country_id && !overlord,
    );
    player.overlord = peers.at(-1) ?? null;
    // The last peer has just become the overlord, and the slice ends before him; otherwise he and
    // the player would follow each other. If MOST_FOLLOWERS were 5, four lords would follow.
    for (const lord of peers.slice(-MOST_FOLLOWERS, -1)) lord.overlord = player;
  });

  const say = (speaker: Player, sayings: Sayings) =>
    later(pause(), () => {
      const text = speakAs(speaker, sayings, { you: player });
      tell(send, { channel: ChatMsgType.CHAT_PRIVATE, speaker, text });
    });

  // Followers

  const tellFollowers = () => {
    const followerInfo = followers().map((lord) => {
      const { img_type: imgType, img_id: imgId } = portraitOf(lord);
      const { world_area_id: worldAreaId, area_id: areaId } = lord.info;
      const who = { followerId: lord.id, followerName: lord.name, level: lord.level };
      return { ...who, worldAreaId, areaId, imgType, imgId };
    });
    send(Protocol.S_2_C_LOAD_FOLLOWER_INFO_BY_ID, {
      leftNum: 1 - today.get(TAXED),
      followerInfo,
    });
  };

  on(Protocol.C_2_S_LOAD_FOLLOWER_INFO_BY_ID, () => {
    tellFollowers();
    tellMajesty();
  });

  on(Protocol.C_2_S_SUB_CITY_REWARD_DRAW, () => {
    const payers = followers();
    const isDue = today.get(TAXED) === 0;
    // Followers of the levels 30 and 50 pay 200 * 80 = 16,000 together. Without followers the sum
    // is 0, and the day's draw is not used up.
    const rewardNum = isDue ? TAX * payers.reduce((sum, { level }) => sum + level, 0) : 0;
    if (rewardNum > 0) {
      today.add(TAXED);
      gain({ costType: Kind.COIN, value: rewardNum });
      // A sum above 0 proves that there is at least one payer.
      say(payers[0], TRIBUTE);
    }
    send(Protocol.S_2_C_SUB_CITY_REWARD_DRAW, { rewardNum, leftNum: 1 - today.get(TAXED) });
  });

  on(Protocol.C_2_S_GIVE_UP_FOLLOWER, ({ followerId }) => {
    // Searching only the player's own followers makes a foreign id, or a second release of the
    // same lord, end in FAILED.
    const lord = followers().find(({ id }) => id === followerId);
    if (lord) {
      lord.overlord = null;
      say(lord, RELEASED);
    }
    send(Protocol.S_2_C_GIVE_UP_FOLLOWER, { ret: lord ? SUCCESS : FAILED });
  });

  // Overlord

  const doneBy = ([before, each]: readonly [number, number]) =>
    before + each * new Date().getHours();
  const isRewarded = (type: MajestyReward) => today.get(REWARDS[type].key) > 0;
  const leftOf = (type: MajestyReward) => (isRewarded(type) ? 0 : 1);

  const tellMajesty = () => {
    const { overlord: lord } = player;
    // A player without an overlord gets no message, neither on loading nor on an early draw.
    if (!lord) return;
    const { img_type: imageType, img_id: imageId } = portraitOf(lord);
    send(Protocol.S_2_C_MAJESTY_INFO, {
      majestyId: lord.id,
      name: lord.name,
      level: lord.level,
      vipLvl: vipOf(lord),
      officer: officeOf(lord)?.ident ?? 0,
      useOrder: doneBy(DEEDS.orders),
      vitality: doneBy(DEEDS.vitality),
      leftOrderNum: leftOf(MajestyReward.ORDERS),
      leftVitalityNum: leftOf(MajestyReward.VITALITY),
      worldAreaId: lord.info.world_area_id,
      areaId: lord.info.area_id,
      imageType,
      imageId,
    });
  };

  on(Protocol.C_2_S_MAJESTY_REWARD_DRAW, ({ drawType }) => {
    // Whatever is not ORDERS counts as VITALITY, while the answer repeats drawType as it came.
    const type = drawType === MajestyReward.ORDERS ? MajestyReward.ORDERS : MajestyReward.VITALITY;
    // The deeds grow with the local hour: at 5 o'clock there are 45 + 5 * 5 = 70 orders and 20 +
    // 10 * 5 = 70 vitality, at 20 o'clock 145 and 220.
    const [done, needed] =
      type === MajestyReward.ORDERS
        ? [doneBy(DEEDS.orders), NEEDED_ORDERS]
        : [doneBy(DEEDS.vitality), NEEDED_VITALITY];
    // The client takes every answer as a success, so an early request gets the present state
    // instead.
    if (!player.overlord || done < needed || isRewarded(type)) return tellMajesty();
    const { costType, key, value: base } = REWARDS[type];
    // The bonus is a percentage: with 10, the 10 orders become 11 and the 20,000 food 22,000.
    // Fractions are cut off.
    const value = Math.floor(base * (1 + bonusOfLiege(vipOf(player.overlord)) / 100));
    // Each reward has its own counter, so drawing one leaves the other open for the day.
    today.add(key);
    gain({ costType, value });
    say(player.overlord, REWARDED);
    send(Protocol.S_2_C_MAJESTY_REWARD_DRAW, { drawType, rewardNum: value, leftNum: 0 });
  });
});

/**
 * One step for every 40 levels: level 100 gives 2, and from level 600 on it stays at 15.
 */
const vipOf = ({ level }: Player): number => Math.min(VIP.most, Math.floor(level * VIP.perLevel));
