/*
 * Fights a lord's attack on the player's city, settles the losses and writes the letter about it.
 * The raider is the attacker in the battle, so a result of WIN means that the player has lost.
 * reportRaid only builds a letter, which raidPlayer posts itself and oldRaid returns to its
 * caller.
 */
import { BattleResultEnum, ReportFieldTypeEnum } from '@/core/enum/BattleEnum';
import { REWARD_GOODS_TYPE as Kind, MAIL_SHOW_TYPE, MAIL_TYPE } from '@/core/enum/TypeEnum';
import { plainText } from '@/utils/plainText';
import { armyOf } from '../../battle/armies';
import type { BattleOutcome } from '../../battle/Battlefield';
import { comeHome } from '../afterBattle';
import { draw } from '../dice';
import type { Service } from '../feature';
import { ATTACKED, protect, tellCity } from '../homes';
import type { Letter } from '../mail/Mailbox';
import type { Player } from '../Player';
import { tellCountdowns } from '../role/countdowns';

const { GENERAL_INFO, BATTLE_REPORT, ATTACK_REPORT } = MAIL_SHOW_TYPE;

/** Spoils and merit of an attack, for each level of the attacked city. */
const LOOT = 30;
/**
 * Granted with the letter only if the city held: a level 50 city brings 250.
 */
const MERIT = 5;

/**
 * The course continues a sentence that begins with the raider's level and name, so it must start
 * with what he did.
 */
type Course = readonly [title: string, course: string];

const VICTORIES: readonly Course[] = [
  ['守城大捷', '率军来犯。我军据城力战，斩获甚众，敌已溃退。'],
  ['击退夜袭', '趁夜架起云梯，被巡城的哨卒识破。城上火箭齐发，敌军弃梯而走。'],
  ['城下破敌', '在城下骂阵三日。今晨我军突然开门杀出，敌阵大乱，追出十里方还。'],
  ['伏兵得手', '绕道来劫粮仓，不料林中早有伏兵。一通鼓罢，敌军四散。'],
  ['敌军退去', '围城半日，攻南门不下，又攻北门。我军两面应付自如，敌知难而退。'],
];
const DEFEATS: readonly Course[] = [
  ['城池遇袭', '率军来犯。守军力战不支，退入内城。'],
  ['外城失守', '以冲车撞开东门，守军巷战至黄昏，终因寡不敌众退守内城。'],
  ['粮道遭劫', '截断粮道，我军出城接应，中伏而还。'],
];

const fight = (raider: Player, player: Player, { battlefield }: Service): BattleOutcome =>
  battlefield.fight(armyOf(raider), armyOf(player), { kind: ReportFieldTypeEnum.PVP_PLUNDER });

/** Attack of a lord on the player's city, with a letter about the result. */
export function raidPlayer(raider: Player, player: Player, service: Service): void {
  const { send, pay } = service;
  const outcome = fight(raider, player, service);
  const loot = { costType: Kind.COIN, value: LOOT * player.level };
  // Silver is asked for only after a defeat. If it cannot be paid, nothing is taken and the letter
  // says that the treasury was spared.
  const isLooted = outcome.result === BattleResultEnum.WIN && pay(loot);
  comeHome(player, send, outcome.defender, raider.level);
  // The raider's army is settled as well, but with an empty send, so the player's client hears
  // nothing of it.
  comeHome(raider, () => {}, outcome.attacker, player.level);
  player.today.add(ATTACKED);
  // Unlike in a raid between simulated lords, protection follows any result. It is set before the
  // countdowns and the city are told.
  protect(player);
  tellCountdowns(player, send);
  tellCity(player, service);
  player.mailbox.post(reportRaid(raider, player, outcome, isLooted ? loot.value : 0));
}

/** Letter about an attack before the server's start. */
export const oldRaid = (raider: Player, player: Player, service: Service): Letter =>
  reportRaid(raider, player, fight(raider, player, service), 0);

/** Letter to the lord of an attacked city. */
export function reportRaid(
  { name, level }: Player,
  player: Player,
  { result, reportId }: BattleOutcome,
  loot: number,
): Letter {
  // The name goes into the markup of the links, so it is reduced to plain text first.
  const raider = plainText(name);
  const isLost = result === BattleResultEnum.WIN;
  const loss = loot > 0 ? `劫去银两${loot}` : '银库幸而无失';
  // draw returns a list of picks; the outer brackets take the only one and the inner ones split it
  // into title and course.
  const [[title, course]] = draw(isLost ? DEFEATS : VICTORIES, 1);
  return {
    type: MAIL_TYPE.MAIL_TYPE_BATTLE,
    title,
    content: [
      `　　${level}级主公${link(GENERAL_INFO, raider, raider)}${course}`,
      isLost ? `　　此役${loss}。四门已闭，一时无人再能来犯。` : '　　缴获的军功簿随信附上。',
      '',
      `　　${link(BATTLE_REPORT, reportId, '观看此战')}　　${link(ATTACK_REPORT, raider, '出兵讨伐')}`,
    ].join('\n'),
    goods: isLost ? [] : [{ costType: Kind.MILITARY, value: MERIT * player.level }],
  };
}

/**
 * The target stands inside a quoted attribute, so a single quote in it would end the link early.
 */
export const link = (type: MAIL_SHOW_TYPE, target: string, text: string): string =>
  `<a href='event:${type},${target}'>${text}</a>`;
