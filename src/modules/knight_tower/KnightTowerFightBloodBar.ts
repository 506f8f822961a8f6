import { Account } from '@/cache/account/Account';
import { UIItem } from '@/core/common/UIItem';
import { Label, Node, RichText, ref, stopTweens, tween } from '@/engine';
import { soldiersOfLastBoss } from '@/rules/knightTower';
import { KnightTowerJson } from '@/static_data/KnightTowerJson';
import { StaticData } from '@/static_data/StaticData';
import { inShort } from '@/utils/inShort';
import { StringUtil } from '@/utils/StringUtil';

/** Seconds until the boss is known, and in which the bar shrinks. */
const START = 0.3;
const SHRINK = 0.3;
const CONTOUR = 0x2d0806;

/** Name of the boss with his remaining soldiers. */
export class KnightTowerFightBloodBar extends UIItem {
  private _greenBlood = ref(Node, 'green_blood');
  private _masterName = ref(Label, 'master_name_txt');
  private _name = ref(RichText, 'name_txt');

  private _totalBlood = 0;
  private _curBlood = 0;
  private _bossLevel = 0;
  private _widthNum = 0;
  /** Total losses of the boss, which can arrive before his other data. */
  private _lost = 0;

  get totalBlood(): number {
    return this._totalBlood;
  }

  get curBlood(): number {
    return this._curBlood;
  }

  /** Whether he is beaten. As long as nobody knows his strength he is not. */
  get isEmpty(): boolean {
    return this._totalBlood > 0 && this._curBlood <= 0;
  }

  override onLoad(): void {
    super.onLoad();
    this._masterName.text = '';
    this.scheduleOnce(() => this._initHp(), START);
  }

  /** Takes all that he has lost since the fight began. */
  updateBlood(lost: number): void {
    this._lost = lost;
    if (this._totalBlood === 0) {
      return;
    }
    this._curBlood = Math.max(0, this._totalBlood - lost);
    this._masterName.text = `${inShort(this._curBlood)}/${inShort(this._totalBlood)}`;
    const width = (this._widthNum * this._curBlood) / this._totalBlood;
    stopTweens(this._greenBlood);
    tween(this._greenBlood).to(SHRINK, { width }).start();
  }

  private _initHp(): void {
    const { teamNumInfo, selfTeamInfo } = Account.get().role.knightTower;
    const { knightTower } = StaticData.instance;
    const boss = teamNumInfo && knightTower.getBossById(teamNumInfo.ident);
    const army = boss && knightTower.getBossArmyById(boss.ident, teamNumInfo.chaos_level);
    if (!army) {
      return;
    }
    this._totalBlood = army.soldierNum;
    this._bossLevel = army.level;
    if (boss.ident === KnightTowerJson.MAX_ID) {
      this._bossLevel = selfTeamInfo?.limit_level ?? teamNumInfo.chaos_level;
      this._totalBlood = soldiersOfLastBoss(this._bossLevel);
    }
    const name = `${boss.name} <color=#ffffcc>Lv${this._bossLevel}</c>`;
    this._name.text = StringUtil.richOutLine(name, CONTOUR, 5);
    this._widthNum = this._greenBlood.width;
    this.updateBlood(this._lost);
  }
}
