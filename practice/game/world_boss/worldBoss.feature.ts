/*
 * Lets a player strike the demon of the day, follow the ranks and draw rewards for his damage.
 * Every handler reaches the fight through one function, which notices a new day, mails the prize
 * of the last fight and opens the rewards again. The fight itself is shared by the server, while
 * the drawn rewards, the saved army and the last list sent belong to this player. Strikes and
 * purchases are kept in his daily counters.
 */
import { BattleFailedEnum } from '@/core/enum/BattleEnum';
import { REWARD_GOODS_TYPE as Kind, MAIL_TYPE } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { BUY_TIME_COSTS, isBeyond, rewardsOf } from '@/rules/worldBoss';
import type { RewardRow } from '@/static_data/RewardRow';
import { WorldBossAchieveReward } from '@/static_data/WorldBossAchieveReward';
import type { WorldBossRankRow } from '@/static_data/WorldBossRankRewardData';
import { rowsOf } from '../../tables';
import { homeOf } from '../arena/arenaRecords';
import { feature } from '../feature';
import { table } from '../table';
import { armyAgainstDemon } from './demonFights';
import { Hunt } from './Hunt';
import { AUTOMATIC, BOUGHT, STRUCK, strikesLeft } from './strikes';

const achievements = table(WorldBossAchieveReward).achieveRewards;
const ranks = Object.values(rowsOf<WorldBossRankRow>('WorldBossReward', 'BossReward'));
/** Number of listed ranks. */
const LISTED = 50;

/** Demon whom the whole server fights, with daily rewards for ranks by mail. */
export default feature((player, service) => {
  const { on, send, pay, gain } = service;
  const { today, mailbox, deeds } = player;
  // Rewards already drawn for the present demon, emptied when the next one comes.
  const drawn = new Set<number>();
  // Kept after its day is over, so that the player's rank in it can still be paid.
  let latest: Hunt | undefined;
  /** Army for automatic strikes; undefined for the present one. */
  let saved: ReturnType<typeof armyAgainstDemon> | undefined;
  let isThere = false;
  let told = '';

  const settle = (hunt: Hunt) => {
    const rank = hunt.rankOf(player);
    // Takes the first row whose limit reaches the rank, so the rows must rise: with limits 1 and
    // 5, rank 3 gets the second.
    const prize = ranks.find(({ rewardRankLimit: last }) => rank <= last);
    // Rank 0 means no strike, yet it lies below every limit and would win the first prize without
    // this check.
    if (rank === 0 || !prize) return;
    const { name } = hunt.demon.row;
    mailbox.post({
      type: MAIL_TYPE.MAIL_TYPE_SYS,
      title: `讨伐${name}`,
      content: `　　今日讨伐${name}，主公麾下重创此獠，位列第${rank}名。\n　　${FAREWELLS[hunt.demon.row.ident]}\n　　薄赏随信奉上，明日另有凶神，仍候主公大驾。`,
      goods: prize.Reward.map((row) => amountFor(player.level, row)),
    });
  };

  /** Starts a new day's fight, and pays the last one. */
  const hunt = () => {
    const newest = Hunt.of(service);
    if (latest && latest !== newest) {
      // Must run before the latest fight is replaced. A past day counts all strikes of the
      // simulated lords, so the rank is final.
      settle(latest);
      drawn.clear();
    }
    latest = newest;
    return newest;
  };

  const tellPlayer = () => {
    const { hurt, best } = hunt().deedsOf(player);
    send(Protocol.S_2_C_CROSS_SERVER_WORLD_BOSS_PLAYER_INFO, {
      hurt,
      max_hurt: best,
      hit_times: today.get(STRUCK),
      buy_times: today.get(BOUGHT),
      auto_attack: today.get(AUTOMATIC),
      reward_ident: [...drawn],
    });
  };

  const tellRanks = () => {
    const server_name = homeOf(service);
    const rank_info = hunt()
      .best(LISTED)
      .map(({ player: { name }, hurt, reportId }, index) => {
        const report = { report_id: reportId, report_address: '' };
        return { rank: index + 1, value: hurt, ...report, name, server_name };
      });
    const news = JSON.stringify(rank_info);
    // Clients ask often, so a list equal to the last one is not sent again.
    if (news === told) return;
    told = news;
    send(Protocol.S_2_C_CROSS_SERVER_WORLD_BOSS_RANK_INFO, {
      self_rank: hunt().rankOf(player),
      self_hit_num: hunt().deedsOf(player).hurt,
      rank_info,
    });
  };

  on(Protocol.C_2_S_CROSS_SERVER_WORLD_BOSS_LOAD, () => {
    const { row, level } = hunt().demon;
    tellPlayer();
    send(Protocol.S_2_C_CROSS_SERVER_WORLD_BOSS_INFO, { id: row.ident, level });
    isThere = true;
    // Forgets the last list, so that a player who returns gets the ranks even if they are
    // unchanged.
    told = '';
    tellRanks();
  });
  on(Protocol.C_2_S_CROSS_SERVER_WORLD_BOSS_LEAVE, () => {
    isThere = false;
  });
  on(Protocol.C_2_S_KEEP_ALIVE, () => {
    if (isThere) tellRanks();
    else if (latest) hunt();
  });

  // A refused request is answered with the player's present state.

  const strike = (army = armyAgainstDemon(player, true)) => {
    if (army.units.length === 0) {
      send(Protocol.S_2_C_BATTLE_FAILED, { failed_res: BattleFailedEnum.NO_GENARAL });
    }
    // An army without units gets both the failure and the state, and costs no strike.
    if (strikesLeft(player) <= 0 || army.units.length === 0) {
      tellPlayer();
      return undefined;
    }
    // Automatic strikes pass here too, so both kinds use up the same daily number.
    today.add(STRUCK);
    deeds.add('boss');
    return hunt().strike(player, army);
  };

  on(Protocol.C_2_S_CROSS_SERVER_WORLD_BOSS_ATTACK, () => {
    const fight = strike();
    if (!fight) return;
    send(Protocol.S_2_C_CROSS_SERVER_WORLD_BOSS_BATTLE, {
      hit_times: today.get(STRUCK),
      battle_report_id: fight.reportId,
    });
  });

  on(Protocol.C_2_S_CROSS_SERVER_WORLD_BOSS_SAVE, () => {
    // Built once and used for later automatic strikes, instead of a new army for each.
    saved = armyAgainstDemon(player, true);
    send(Protocol.S_2_C_CROSS_SERVER_WORLD_BOSS_SAVE, {});
  });
  on(Protocol.C_2_S_CROSS_SERVER_WORLD_BOSS_AUTO_ATTACK, () => {
    // An undefined army falls back to the default, which is the present one.
    const fight = strike(saved);
    if (!fight) return;
    today.add(AUTOMATIC);
    send(Protocol.S_2_C_CROSS_SERVER_WORLD_BOSS_AUTO_ATTACK, {
      hurt: fight.hurt,
      auto_attack: today.get(AUTOMATIC),
    });
  });

  on(Protocol.C_2_S_CROSS_SERVER_WORLD_BOSS_BUY_TIMES, () => {
    // The number already bought picks the price: the third purchase takes entry 2. Past the end
    // there is no price, and the request is refused.
    const price = BUY_TIME_COSTS[today.get(BOUGHT)];
    if (!price || !pay({ costType: Kind.GOLD, value: price })) return tellPlayer();
    today.add(BOUGHT);
    send(Protocol.S_2_C_CROSS_SERVER_WORLD_BOSS_BUY_TIMES, {
      hit_times: today.get(STRUCK),
      buy_times: today.get(BOUGHT),
    });
  });

  on(Protocol.C_2_S_CROSS_SERVER_WORLD_BOSS_ACHIEVE_REWARD, ({ ident }) => {
    const achievement = achievements.find((one) => one.ident === ident);
    const { hurt } = hunt().deedsOf(player);
    const { level } = hunt().demon;
    // Damage is measured against the level of today's demon, and each reward can be drawn once for
    // him.
    if (!achievement || drawn.has(ident) || !isBeyond(hurt, level, achievement.value)) {
      return tellPlayer();
    }
    drawn.add(ident);
    gain(...rewardsOf(achievement));
    send(Protocol.S_2_C_CROSS_SERVER_WORLD_BOSS_ACHIEVE_REWARD, {
      ident,
      is_double: Number(achievement.rate > 0),
    });
  });
});

/** Descriptions of the demons' departure in the evening. */
const FAREWELLS: Readonly<Record<number, string>> = {
  1: '蚩尤临去犹自嘴硬，称只是腹饥，并非败走。',
  2: '刑天遍寻头颅不着，悻悻而归，沿途问了三个樵夫。',
  3: '九婴九头互相埋怨，吵着出了地界，至今未歇。',
};

/**
 * A reward of 10 at level 30 becomes 300 if it grows with the level, and otherwise stays 10.
 */
const amountFor = (
  level: number,
  { costType, value, num, multiplyLv }: WorldBossRankRow['Reward'][number],
): RewardRow => ({
  costType,
  value,
  num: num * (multiplyLv ? level : 1),
});
