import { TEAM_LINK } from '@/cache/chat/ChatInvitation';
import { ChatMsgType, ChatShowType } from '@/core/enum/ChatEnum';
import { TroopTeamLimitEnum } from '@/core/enum/TroopTeamEnum';
import { tellAll } from '../chat/chatLines';
import { type Sayings, sayingOf } from '../chat/chatTexts';
import { roll } from '../dice';
import type { Service } from '../feature';
import type { Player } from '../Player';
import type { Quarry } from './quarries';
import type { TroopTeam, TroopTeams } from './TroopTeams';
import { marchOut } from './troopTeamFight';

const { NONE, COUNTRY } = TroopTeamLimitEnum;

/** Requests for members against {foe}; the team has {count} so far. */
const CALLS: Sayings = [
  [
    '{foe}（{level}级）就在前头！我这儿已有{count}人，差你一个就动手！&21',
    '打{foe}（{level}级）的来！{count}人在帐里磨刀了！&22',
  ],
  [
    '{foe}（{level}级）兵势浩大，独力难支。帐下现有{count}人，愿与君共图之。',
    '孤掌难鸣。欲讨{foe}（{level}级），{count}人已至，虚席以待。',
  ],
  [
    '{foe}（{level}级）我自能胜，不过给你们留份功劳。已有{count}人，要来趁早。&12',
    '讨{foe}（{level}级），{count}人已到。拖后腿的就免了。',
  ],
  [
    '有人一起去打{foe}（{level}级）吗？我们已经{count}个人啦。&10',
    '{foe}（{level}级）太凶了，我们{count}个打不过，帮帮忙好吗？&14',
  ],
];

/** Smallest number of teams against an enemy. */
const FEWEST_TEAMS = 3;
/** Probability that a simulated team grows in one step. */
const GROWTH = 0.4;
/** Lowest level that some teams accept, as a share of the enemy's. */
const LEVEL_SHARE = 0.8;

/** Opens simulated teams against an enemy that a player looks at. */
export function muster(teams: TroopTeams, quarry: Quarry, viewer: Player): void {
  const missing = FEWEST_TEAMS + roll(FEWEST_TEAMS) - teams.against(quarry).length;
  for (let one = 0; one < missing; one++) {
    const team = foundTeam(teams, quarry, viewer);
    for (let count = roll(quarry.rules.maxPlayer - 1); team && count > 0; count--) {
      grow(teams, team);
    }
  }
}

/** Simulates one step: teams with players fill up, others are opened, grow and start. */
export function live(teams: TroopTeams, quarry: Quarry, viewer: Player, service: Service): void {
  for (const team of teams.against(quarry)) {
    const { leader, members } = team;
    const hasPlayers = members.some((member) => teams.serviceOf(member));
    if (members.length < quarry.rules.maxPlayer) {
      if (hasPlayers || Math.random() < GROWTH) grow(teams, team);
    } else if (!teams.serviceOf(leader)) {
      if (hasPlayers) marchOut(team, teams, service);
      else teams.dissolve(team);
    }
  }
  if (teams.against(quarry).length < FEWEST_TEAMS) foundTeam(teams, quarry, viewer);
}

/** Adds a simulated lord to a team. */
export function grow(teams: TroopTeams, team: TroopTeam): void {
  const hunter = teams.findHunter(team.quarry, (lord) => teams.takes(team, lord));
  if (hunter) teams.join(hunter, team);
}

/** Opens a simulated team, from the viewer's country if only countrymen can join. */
function foundTeam(teams: TroopTeams, quarry: Quarry, viewer: Player): TroopTeam | undefined {
  const isOfCountry = quarry.rules.teamType >= COUNTRY || roll(4) === 0;
  const { country_id } = viewer.info;
  const leader = teams.findHunter(
    quarry,
    ({ info }) => !isOfCountry || info.country_id === country_id,
  );
  const leastLevel = roll(3) === 0 ? Math.floor(LEVEL_SHARE * quarry.enemy.army.level) : 1;
  const limit = isOfCountry ? COUNTRY : NONE;
  return leader && teams.found(leader, quarry, { limit, leastLevel, isLocal: roll(2) === 0 });
}

/** Opens a simulated team with a request in the chat. */
export function callForHelp(
  teams: TroopTeams,
  quarry: Quarry,
  viewer: Player,
  service: Service,
): TroopTeam | undefined {
  const team = foundTeam(teams, quarry, viewer);
  if (!team) return undefined;
  grow(teams, team);
  const { leader, members, limit, leastLevel } = team;
  const { npc, army } = quarry.enemy;
  const facts = { foe: npc.name, level: army.level, count: members.length };
  const country = limit === COUNTRY ? leader.info.country_id : 0;
  const fields = [quarry.chapter, teams.serverId, leader.id, quarry.npcId, 0, country, leastLevel];
  const link = `${TEAM_LINK}${[ChatShowType.TROOP_TEAM, ...fields].join(',')},`;
  tellAll(
    {
      channel: country ? ChatMsgType.CHAT_COUNTRY : ChatMsgType.CHAT_ALL,
      speaker: leader,
      text: sayingOf(CALLS, leader, facts) + link,
    },
    service,
  );
  return team;
}
