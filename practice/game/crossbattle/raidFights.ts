/*
 * Carries out one attack of a raid team and settles its results. attack() joins the members'
 * generals into one army, fights, credits a victory through win() and dropFlags(), and then gives
 * each player his own report. These helpers read the target from team.mark, so the mark may move
 * on only after the last of them has run. Spoils must be settled before the attack is noted,
 * because they depend on the attacks left.
 */
import { BattleResultEnum, ReportFieldTypeEnum } from '@/core/enum/BattleEnum';
import type { EFFECT_TYPE } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import type { Draft } from '@/network/protocol/ProtocolBase';
import type { CrossBattleFlagDroped } from '@/network/protocol/ProtocolCrossBattle';
import { INSPIRED, MOST_ASSISTS } from '@/rules/raid';
import type { RewardRow } from '@/static_data/RewardRow';
import type { Army, Unit } from '../../battle/Army';
import { armyOf, ownUnitOf } from '../../battle/armies';
import type { Battlefield, BattleOutcome } from '../../battle/Battlefield';
import { comeHome } from '../afterBattle';
import { draw, roll } from '../dice';
import { addItem, gainItem, takeItem } from '../equipment/items';
import type { RaidMember } from './RaidMember';
import type { RaidTeam } from './RaidTeam';
import {
  assistsOf,
  attacksLeft,
  attacksOf,
  beatenBy,
  noteAssist,
  noteAttack,
  noteBeaten,
} from './raidProgress';
import { targetsOf } from './raidTargets';

/** Largest number of flags from one victory. */
const MOST_FLAGS = 2;

/**
 * Army with one general of each member. The bonuses of each lord apply to all, in proportion to his
 * part.
 */
function armyOfTeam(team: RaidTeam): Army {
  const { leader, formationId, members } = team;
  const effects = new Map<EFFECT_TYPE, number>();
  for (const { player } of members) {
    for (const [type, gain] of armyOf(player, formationId).effects) {
      // In a team of five each member contributes a fifth: if two of them have a gain of 10, the
      // whole army gets 2 + 2 = 4.
      effects.set(type, (effects.get(type) ?? 0) + gain / members.length);
    }
  }
  const units = members.flatMap((member) => unitOf(member, team));
  // The leader's army supplies the remaining fields, while its units and effects are replaced.
  return { ...armyOf(leader.player, formationId), units, effects };
}

function unitOf(member: RaidMember, { inspired }: RaidTeam): Unit[] {
  const { player, general, place } = member;
  // With an empty list, flatMap() passes over a member who has no general or place.
  if (!general || place === 0) return [];
  const unit = ownUnitOf(player, general, place);
  // The shares are added before they multiply: if the member himself and two others are inspired,
  // the factor is 1 + INSPIRED.self + twice INSPIRED.others.
  const spirit = [...inspired].reduce(
    (sum, one) => sum + (one === member ? INSPIRED.self : INSPIRED.others),
    1,
  );
  return [
    {
      ...unit,
      leader: unit.leader * spirit,
      attack: unit.attack * spirit,
      mental: unit.mental * spirit,
    },
  ];
}

/** Attacks the present target. */
export function attack(team: RaidTeam, battlefield: Battlefield): BattleResultEnum {
  const { mark, battle, members } = team;
  const target = targetsOf(battle)[mark];
  const army = armyOfTeam(team);
  // All calls of fight() share one seed, so that each player's report repeats the fight that was
  // decided first.
  const seed = roll(2 ** 31);
  // The same fight for all, but each report shows its reader's own spoils.
  const fight = (spoils: readonly RewardRow[] = []) =>
    battlefield.fight(army, target.army, {
      kind: ReportFieldTypeEnum.PVP_CROSS_INS,
      seed,
      rewards: () => spoils,
    });
  // Fought without spoils, as these depend on the result; nothing but the result is used.
  const { result } = fight();
  const isWon = result === BattleResultEnum.WIN;
  const spoils = new Map(members.map((one) => [one, isWon ? win(one, team) : []]));
  if (isWon) {
    team.drops.set(mark, [...(team.drops.get(mark) ?? []), ...dropFlags(team, target.flags)]);
    // Beating target 3 sets the bit worth 8, so a mask of 1 becomes 9.
    team.beaten |= 1 << mark;
  }
  // The army has been built already, so the fights for the reports still include the inspiration.
  // It is used up by a defeat too.
  team.inspired.clear();
  // Worked out after the bit is set, so that the beaten target is passed over. After a defeat the
  // search ends at the present target.
  const nextMark = team.nextMark();
  for (const member of members) {
    // A defeat uses up an attack as well. This comes before tellResult(), which sends the attacks
    // that are left.
    noteAttack(member.player, battle, target.ident);
    const own = spoils.get(member) ?? [];
    if (member.service) tellResult(member, team, fight(own), nextMark, own);
  }
  team.mark = isWon ? nextMark : mark;
  // Sends the reduced numbers of soldiers.
  team.tellGenerals();
  return result;
}

/** Spoils of a member; empty if he has no attacks left, or has helped too often. */
function win({ player, service }: RaidMember, { battle, mark }: RaidTeam): readonly RewardRow[] {
  const { ident, spoils } = targetsOf(battle)[mark];
  // Read before noteBeaten() below, which would make a first victory look like help.
  const isAssist = (beatenBy(player, battle) & (1 << mark)) !== 0;
  // Worked out before this help is counted, so the last permitted one is still paid: a player with
  // one help less than MOST_ASSISTS wins his spoils and then reaches the limit.
  const isPaid =
    attacksLeft(player, battle, ident) > 0 && !(isAssist && assistsOf(player) >= MOST_ASSISTS);
  if (isAssist && assistsOf(player) < MOST_ASSISTS) noteAssist(player);
  // An unpaid victory still counts as progress.
  noteBeaten(player, battle, mark);
  if (!isPaid) return [];
  service?.gain(...spoils);
  return spoils;
}

function dropFlags(team: RaidTeam, flags: readonly number[]): Draft<CrossBattleFlagDroped>[] {
  return draw(flags, 1 + roll(MOST_FLAGS)).map((eqid) => {
    // Drawn anew for each flag, so one member can win both.
    const [winner] = draw(team.members, 1);
    const { player, home, service } = winner;
    const effects = service ? give(winner, eqid) : effectsOf(winner, eqid);
    return { eqid, mark: team.mark, name: player.name, serverName: home, effects };
  });
}

function give({ player, service }: RaidMember, flag: number) {
  if (service) gainItem(player, service.send, flag);
  // Relies on gainItem() putting the new item at the end of the list.
  return player.items[player.items.length - 1].flagEffects;
}

/** Effects of a flag; simulated lords only show theirs. */
function effectsOf({ player }: RaidMember, flag: number) {
  // The item is made just to obtain its effects, and is taken from the lord again at once.
  const [item] = addItem(player, flag);
  takeItem(player, item);
  return item.flagEffects;
}

function tellResult(
  { player, service, general }: RaidMember,
  { battle, mark }: RaidTeam,
  { result, reportId, attacker }: BattleOutcome,
  nextMark: number,
  spoils: readonly RewardRow[],
): void {
  if (!service || !general) return;
  const { ident, army } = targetsOf(battle)[mark];
  // Holds just this player's general; if the outcome has no entry for him, 0 is used.
  const losses = new Map([[general.id, attacker.get(general.id) ?? 0]]);
  comeHome(player, service.send, losses, army.level);
  service.send(Protocol.S_2_C_CROSSBATTLE_ATTACKNUM_NTF, { npc: attacksOf(player, battle) });
  // Reward rows come in two forms. With num, both value and num are passed on; without it, value
  // is the amount, so a row with value 500 is sent as value 0 and num 500.
  service.send(Protocol.S_2_C_CROSSBATTLE_BATTLERESULT_NTF, {
    reportId,
    isWin: Number(result === BattleResultEnum.WIN),
    mark,
    nextMark,
    npcId: ident,
    address: '',
    rewardItems: spoils.map(({ costType, value, num }) =>
      num ? { costType, value, num, channel: 0 } : { costType, value: 0, num: value, channel: 0 },
    ),
  });
}
