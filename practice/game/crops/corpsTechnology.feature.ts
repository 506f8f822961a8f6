/*
 * Answers the client's requests about corps technologies and takes the members' silver and gold
 * gifts. Both kinds of gift pass a chain of checks that ends in the payment; then the day's tally
 * grows and the shared give step credits the corps. A refused gift is answered with the day's
 * unchanged totals instead. The tallies live in the player's daily counters, the levels and
 * progress in the corps.
 */
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { GOLD_CONTRIBUTION, silverForCorps, TOP_CORPS_TECH } from '@/rules/corps';
import { feature } from '../feature';
import { CorpsOffice } from './CorpsOffice';
import { GIVEN, GROWN } from './corpsTexts';

const SILVER = 'silver for corps';
const GOLD = 'gold for corps';
/** Probability that a simulated member comments on a gift. */
const COMMENT_CHANCE = 0.5;

/** Technologies of the corps, and the members' contributions to them. */
export default feature((player, service) => {
  const { on, send, pay } = service;
  const { today, info } = player;
  const office = new CorpsOffice(player, service);

  on(Protocol.C_2_S_LOAD_CROPS_TECHNOLOGY, () => {
    const { corps, member } = office;
    send(Protocol.S_2_C_LOAD_CROPS_TECHNOLOGY, {
      default_tech_id: member?.techId ?? 0,
      crops_tech_list: [...(corps?.studies ?? [])].map(([tech_id, { level, progress }]) => ({
        tech_id,
        tech_level: level,
        cost_plan: progress,
      })),
    });
  });

  const tellToday = () =>
    send(Protocol.S_2_C_PER_DAY_CONTRIBUTE, {
      contribute: today.get(SILVER),
      gold_contribute: today.get(GOLD),
    });
  on(Protocol.C_2_S_PER_DAY_CONTRIBUTE, tellToday);

  const give = (techId: number, contribution: number) => {
    const { corps } = office;
    // Must be read before the gift is credited: a difference afterwards shows that this gift
    // raised the corps, which picks the GROWN lines over the GIVEN ones.
    const level = corps?.level;
    const study = corps?.give(player, techId, contribution);
    if (!corps || !study) return;
    office.tellStudy(corps, techId, player);
    player.deeds.add('donate');
    if (corps.level !== level) office.comment(corps, GROWN, player);
    else if (Math.random() < COMMENT_CHANCE) office.comment(corps, GIVEN, player);
  };
  /** Whether a technology can still take a contribution. */
  const isWanted = (techId: number, count: number) =>
    count > 0 && (office.corps?.studies.get(techId)?.level ?? TOP_CORPS_TECH) < TOP_CORPS_TECH;

  on(Protocol.C_2_S_CONTRIBUTE, ({ tech_id, contribute_cost: value }) => {
    // The day's silver including this gift may reach the limit for the player's level but not pass
    // it.
    const isAllowed = today.get(SILVER) + value <= silverForCorps(player.level);
    // Payment stands last in the chain, so nothing is charged when an earlier condition fails.
    if (isWanted(tech_id, value) && isAllowed && pay({ costType: Kind.COIN, value })) {
      today.add(SILVER, value);
      give(tech_id, value);
    } else {
      tellToday();
    }
  });

  on(Protocol.C_2_S_GOLD_CONTRIBUTE, ({ tech_id, contribute_cost: value }) => {
    if (isWanted(tech_id, value) && info.vip_level > 0 && pay({ costType: Kind.GOLD, value })) {
      today.add(GOLD, value);
      // The tally counts the gold spent, while the corps is credited with that amount times
      // GOLD_CONTRIBUTION.
      give(tech_id, value * GOLD_CONTRIBUTION);
    } else {
      tellToday();
    }
  });

  on(Protocol.C_2_S_DEFAULT_CONTRIBUTE, ({ tech_id }) => {
    const { corps, member } = office;
    if (member && corps?.studies.has(tech_id)) member.techId = tech_id;
    send(Protocol.S_2_C_DEFAULT_CONTRIBUTE, { tech_id: member?.techId ?? 0 });
  });
});
