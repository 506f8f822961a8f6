/*
 * Turns rows of a data file into memories of one warlord, dated back from the realm's present
 * time. A row with a report is really fought on the battlefield, which then decides the outcome;
 * any other row brings its own.
 */
import { BattleResultEnum, ReportFieldTypeEnum } from '@/core/enum/BattleEnum';
import { armyOf } from '../../battle/armies';
import type { Battlefield } from '../../battle/Battlefield';
import fights from './data/fights.json';
import { memoryOf } from './news';
import type { Realm } from './Realm';
import { NO_REPORT } from './War';
import type { Warlord } from './Warlord';

const MINUTE = 60_000;

/** Adds fights before the server's start to a player's history, most of them with a report. */
export function rememberFights(self: Warlord, realm: Realm, battlefield: Battlefield): void {
  for (const { foe, city, attack, won, minutesAgo, report } of fights) {
    const other = realm.warlords.find(({ id }) => id === foe);
    if (!other || other.country === self.country) continue;
    const [attacker, defender] = attack ? [self, other] : [other, self];
    // The result is the attacker's, while "won" is seen from self. A defence that self lost has
    // attack and won both false, so they are equal and the attacker gets WIN.
    const { result, reportId } = report
      ? battlefield.fight(armyOf(attacker.player), armyOf(defender.player), {
          kind: ReportFieldTypeEnum.PVP_WORLD_CITY_BATTLE,
        })
      : {
          result: won === attack ? BattleResultEnum.WIN : BattleResultEnum.FAIL,
          reportId: NO_REPORT,
        };
    const bout = { attacker, defender, isWon: result === BattleResultEnum.WIN, reportId };
    const time = realm.time - minutesAgo * MINUTE;
    self.memories.push(memoryOf(self, bout, city || realm.homeOf(self), time));
  }
}
