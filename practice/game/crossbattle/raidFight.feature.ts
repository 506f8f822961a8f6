/*
 * Handles what players ask for once their team's fight has begun: choosing targets and generals,
 * placing them, inspiring and attacking. act() admits members of a fighting team and lead()
 * narrows this to the leader; both return a code that goes out in the answer. RaidTeam tells
 * changes to its members, and an accepted attack is passed on to the team's crew.
 */
import { RaidRefusal } from '@/core/enum/CrossBattleEnum';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { PRICE_OF_INSPIRING } from '@/rules/raid';
import { feature } from '../feature';
import { RaidCrew } from './RaidCrew';
import { RaidHall } from './RaidHall';
import type { RaidMember } from './RaidMember';
import type { RaidTeam } from './RaidTeam';
import { attacksLeft } from './raidProgress';
import { targetsOf } from './raidTargets';

const { NO_TEAM, NOT_LEADER, CLEARED, NO_ATTACKS, NO_SOLDIERS, OTHER } = RaidRefusal;

type Refusal = RaidRefusal | 0;

/** Map of a raid, on which the team attacks its targets. */
export default feature((player, service) => {
  const { on, send, pay } = service;
  const own = () => RaidHall.of(service).teamOf(player);

  /** Runs an action in the fight, or sends the reason for a refusal. */
  const act = (deed: (team: RaidTeam, member: RaidMember) => Refusal): Refusal => {
    // A team that has not begun its fight yields NO_TEAM, just like having no team.
    const team = own();
    const member = team?.members.find((one) => one.player === player);
    return team?.isFighting && member ? deed(team, member) : NO_TEAM;
  };
  const lead = (deed: (team: RaidTeam) => Refusal): Refusal =>
    act((team, member) => (team.leader === member ? deed(team) : NOT_LEADER));

  on(Protocol.C_2_S_CROSSBATTLE_LEAVEBATTLE_REQ, () => {
    const team = own();
    // Leaving the map just marks the member as away. He keeps his seat and general, but the team
    // cannot attack while he is away.
    const err_code = act((_, member) => {
      team?.miss(member);
      return 0;
    });
    // The player may have left the team before.
    const battleID = team?.battle ?? 0;
    send(Protocol.S_2_C_CROSSBATTLE_LEAVEBATTLE_ACK, { err_code: team ? err_code : 0, battleID });
  });

  on(Protocol.C_2_S_CROSSBATTLE_MARK_REQ, ({ npcIndex }) => {
    const err_code = lead((team) => {
      // An index outside the list finds no target. Keeping it out of team.mark protects the later
      // lookups of the present target.
      if (!targetsOf(team.battle)[npcIndex]) return OTHER;
      if (team.hasBeaten(npcIndex)) return CLEARED;
      team.aim(npcIndex);
      return 0;
    });
    send(Protocol.S_2_C_CROSSBATTLE_MARK_ACK, { err_code });
  });

  // The generals

  on(Protocol.C_2_S_CROSSBATTLE_SELECTGENERAL_REQ, ({ generalId }) => {
    const err_code = act((team, member) => {
      // Only the player's own generals are searched. A new choice replaces the earlier general,
      // while the member's place stays.
      const general = player.generals.find(({ id }) => id === generalId);
      if (!general) return OTHER;
      if (general.current_soldiers === 0) return NO_SOLDIERS;
      team.bring(member, general);
      return 0;
    });
    send(Protocol.S_2_C_CROSSBATTLE_SELECTGENERAL_ACK, { err_code });
  });

  on(Protocol.C_2_S_CROSSBATTLE_OPENFORMATION_REQ, () => {
    const team = own();
    const err_code = lead(({ members }) => {
      for (const one of members) {
        // The leader gets the answer below instead, and lords have no service to send through.
        if (one.player !== player)
          one.service?.send(Protocol.S_2_C_CROSSBATTLE_OPENFORMATION_NTF, {});
      }
      return 0;
    });
    send(Protocol.S_2_C_CROSSBATTLE_OPENFORMATION_ACK, {
      err_code,
      mark: team?.mark ?? 0,
      formationID: team?.formationId ?? 0,
      indexs: [...(team?.inspired ?? [])].map(({ seat }) => seat),
    });
  });

  on(Protocol.C_2_S_CROSSBATTLE_MOVEGENERAL_REQ, ({ playerIndex, formationPos }) => {
    const err_code = lead((team) => {
      const member = team.members.find(({ seat }) => seat === playerIndex);
      // place() refuses places outside 1 to 9 and members without a general. It swaps if needed:
      // moving from 2 to an occupied 5 sends the other general to 2.
      return member && team.place(member, formationPos) ? 0 : OTHER;
    });
    send(Protocol.S_2_C_CROSSBATTLE_MOVEGENERAL_ACK, { err_code });
  });

  on(Protocol.C_2_S_CROSSBATTLE_QUICKONFORMATION_REQ, () => {
    // arrange() returns false if nobody has chosen a general yet.
    const err_code = lead((team) => (team.arrange() ? 0 : OTHER));
    send(Protocol.S_2_C_CROSSBATTLE_QUICKONFORMATION_ACK, { err_code });
  });

  // The attack

  on(Protocol.C_2_S_CROSSBATTLE_INSPIRE_REQ, () => {
    const err_code = act((team, member) => {
      const price = { costType: Kind.GOLD, value: PRICE_OF_INSPIRING };
      // Tested before pay(), so that no gold is taken for inspiring twice, or after the last
      // victory, when the mark rests on a beaten target.
      const isUseless = team.hasBeaten(team.mark) || team.inspired.has(member);
      if (isUseless || !pay(price)) return OTHER;
      team.inspire(member);
      return 0;
    });
    send(Protocol.S_2_C_CROSSBATTLE_INSPIRE_ACK, { err_code });
  });

  on(Protocol.C_2_S_CROSSBATTLE_STARTFIGHT_REQ, () => {
    const err_code = lead(refusalOfAttack);
    // The answer goes out before the attack, whose results follow as messages of their own.
    send(Protocol.S_2_C_CROSSBATTLE_STARTFIGHT_ACK, { err_code });
    const team = own();
    if (err_code === 0 && team) RaidCrew.of(team)?.attack();
  });

  on(Protocol.C_2_S_CROSSBATTLE_DROP_REQ, ({ mark }) =>
    send(Protocol.S_2_C_CROSSBATTLE_DROP_ACK, {
      err_code: own() ? 0 : NO_TEAM,
      mark,
      drops: own()?.drops.get(mark) ?? [],
    }),
  );
});

function refusalOfAttack(team: RaidTeam): Refusal {
  const { members, isFull, mark, battle, leader } = team;
  // Place 0 means that the general has not been placed yet.
  const isReady = members.every(({ general, place, isAway }) => general && place > 0 && !isAway);
  if (!isFull || !isReady) return OTHER;
  if (team.hasBeaten(mark)) return CLEARED;
  // Choosing a general already required soldiers, but earlier attacks may have used them up since.
  if (members.some(({ general }) => general?.current_soldiers === 0)) return NO_SOLDIERS;
  const { ident } = targetsOf(battle)[mark];
  // Only the leader's attacks limit the team. Another member without any still fights, but win()
  // gives him no spoils.
  return attacksLeft(leader.player, battle, ident) > 0 ? 0 : NO_ATTACKS;
}
