import { NATION_POS_TYPE } from '@/core/enum/NationEnum';
import { withCommas } from '@/engine';
import { salaryIn } from '@/rules/nation';
import { getText } from '@/utils/getText';
import { StaticData } from './StaticData';

const RANK_COLORS = ['#feff6c', '#f1ffff', '#77e7fe'];

/** Player in a nation's ranking by feats, with his office if he has one. */
export class NationOfficerData {
  name = '';
  achievement = 0;
  /** Whether he has drawn today's salary. */
  isDrawSalary = false;

  private _officeId = 0;
  private _officeName = '';
  private _officeColor = '';
  private _textColor = '';
  private _rank = 0;
  private _rankColor = '';

  /** 0 without an office. */
  get officeId(): number {
    return this._officeId;
  }
  set officeId(value: number) {
    this._officeId = value;
    const row = StaticData.instance.nationPosJson.getItemById(value);
    if (row) {
      this._officeName = row.name;
      this._officeColor = row.color.replace('0x', '#');
    }
    this._textColor = colorOf(value);
  }

  get officeName(): string {
    return this._officeName;
  }

  get officeColor(): string {
    return this._officeColor;
  }

  /** The colour of his name and feat. */
  get textColor(): string {
    return this._textColor;
  }

  /** Rank by feats. */
  get rank(): number {
    return this._rank;
  }
  set rank(value: number) {
    this._rankColor = RANK_COLORS[value - 1] ?? '#ffffe6';
    this._rank = value;
  }

  get rankColor(): string {
    return this._rankColor;
  }

  /** The gold that he gets each day. */
  get salary(): number {
    const { nationPosSalLevelJson: salaries } = StaticData.instance;
    const level = this._salaryLevel;
    return level ? salaryIn(this._officeId, salaries.getSalaryVal(this.achievement, level)) : 0;
  }

  get salaryDesc(): string {
    return getText('gz.text01') + this.salary;
  }

  /** The feat that the next step of his salary takes. */
  get nextAchieveStr(): string {
    const { nationPosSalLevelJson: salaries } = StaticData.instance;
    const next = salaries.getNextAchievementStr(this._salaryLevel, this.achievement);
    return next ? withCommas(next) : '--';
  }

  private get _salaryLevel(): number {
    const { nationPosJson: offices } = StaticData.instance;
    return offices.getOfficeAttrById(this._officeId, 'salaryLevel') ?? 0;
  }
}

function colorOf(office: number): string {
  const { KING, SI_TU } = NATION_POS_TYPE;
  if (office === KING) {
    return '#FFE297';
  }
  return office > KING && office < SI_TU ? '#FFFFB0' : '#CECBB5';
}
