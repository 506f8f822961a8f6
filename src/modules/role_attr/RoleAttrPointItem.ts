import { Account } from '@/cache/account/Account';
import { ask } from '@/core/common/ask';
import { shine } from '@/core/common/shine';
import { UIItem } from '@/core/common/UIItem';
import { EventEnum } from '@/core/enum/EventEnum';
import { MajestySkillTypeEnum } from '@/core/enum/RoleEnum';
import { UpdateManager } from '@/core/manager/UpdateManager';
import { Button, clock, Label, Node, RichText, ref, Sprite } from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { gainOfPoints, priceOfPoint } from '@/rules/lordSkills';
import type { MajestySkillRow } from '@/static_data/MajestySkill';
import { picturePath } from '@/static_data/picturePath';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { informOf } from '@/utils/inform';
import { warn } from '@/utils/warn';
import { showPicture } from './showPicture';

const { ATTACK, STRATEGY } = MajestySkillTypeEnum;

/** Milliseconds between two points while the button is held. */
const STEP_TIME = 200;

const OPEN = 0xffffff;
const LOCKED = 0x77706a;

/** Skill of the lord, with the button that adds points. */
export class RoleAttrPointItem extends UIItem {
  masterInfo: Answers['S_2_C_MASTER_LOAD_ALL_INFO'] | null = null;
  /** Unspent points for skills of this kind. */
  leftPoint = 0;

  private _icon = ref(Sprite, 'disc/icon');
  private _name = ref(Label, 'name');
  private _desc = ref(Label, 'desc');
  private _gain = ref(RichText, 'now/gain');
  private _pointCount = ref(RichText, 'point_count');
  private _addBtn = ref(Button, 'add_btn');
  private _border = ref(Node, 'disc/border');
  private _inUse = ref(Node, 'disc/in_use');
  /** Stands between what the skill gives now and with the next point. */
  private _arrow = ref(Node, 'now/arrow');
  private _lock = ref(Node, 'disc/lock');

  private _skillType = ATTACK;
  private _skill: MajestySkillRow | null = null;
  /** Last shown skill, by which a new point is recognised. */
  private _shownIdent = 0;
  private _shownType = ATTACK;
  private _shownPoint = 0;
  /** When the last point was added. */
  private _stepTime = 0;

  override onLoad(): void {
    super.onLoad();
    this._icon.node.on('touch-end', this._onIcon, this);
    this._addBtn.node.on('touch-start', this._beginPress, this);
    this._addBtn.node.on('touch-end', this._endPress, this);
    this._addBtn.node.on('touch-cancel', this._endPress, this);
    this.on(EventEnum.UPDATE_TAOLUE_SKILL, this._showChoice);
  }

  override onDisable(): void {
    this._endPress();
  }

  /** The points that the skill holds. A strategy's first level comes by itself: it has a point less than levels. */
  get curPoint(): number {
    const { ident = 0, effectType = 0 } = this._skill ?? {};
    const skills = this.masterInfo?.skill_info_ary ?? [];
    const pointsOf = (key: number) =>
      skills.find(
        ({ skill_type, effect_type }) => skill_type === this._skillType && effect_type === key,
      )?.point;
    // Strategies may share an effect: then the server names them by their idents.
    return (this._isStrategy ? pointsOf(ident) : undefined) ?? pointsOf(effectType) ?? 0;
  }

  setTypeAndId(skillType: MajestySkillTypeEnum, ident: number): void {
    this._skillType = skillType;
    this._skill =
      StaticData.instance.majestySkill.getMajestySkillInfoById(skillType, ident) ?? null;
    if (!this._skill) {
      return;
    }
    const { name, desc, icon } = this._skill;
    if (
      ident === this._shownIdent &&
      skillType === this._shownType &&
      this.curPoint > this._shownPoint
    ) {
      shine(this._icon.node);
    }
    this._shownIdent = ident;
    this._shownType = skillType;
    this._shownPoint = this.curPoint;
    showPicture(this, this._icon, picturePath(icon));
    this._name.text = name;
    this._desc.text = desc;
    this._showGain(this._skill);
    this._pointCount.text = this._describePoints(this._skill);
    const isLocked = this._isLocked(this._skill);
    this._lock.active = isLocked;
    this._icon.node.color = isLocked ? LOCKED : OPEN;
    this._addBtn.node.active =
      this.leftPoint > 0 && (!this._isStrategy || this._nextLevel !== undefined);
    // Looks switched off, but still tells what is lacking.
    this._addBtn.interactable = !isLocked;
    this._showChoice();
  }

  private get _isStrategy(): boolean {
    return this._skillType === STRATEGY;
  }

  /** The level that the next point gives to a strategy. */
  private get _nextLevel() {
    const { majestySkill } = StaticData.instance;
    return this._skill
      ? majestySkill.getStrategySkillInfoByPoint(this._skill, this.curPoint + 2)
      : undefined;
  }

  private _isLocked({ ident, levelLimit }: MajestySkillRow): boolean {
    const { level, master } = Account.get().role;
    return this._isStrategy ? master.level < levelFor(ident) : level < levelLimit;
  }

  private _describePoints(skill: MajestySkillRow): string {
    const { majestySkill } = StaticData.instance;
    if (!this._isStrategy) {
      const price = priceOfPoint(skill.effectType, this.curPoint);
      const words = price > 1 ? 'master.system.dear' : 'master.system.points';
      return this._isLocked(skill)
        ? getText('bug.other17', skill.levelLimit)
        : getText(words, this.curPoint, price);
    }
    return this._isLocked(skill)
      ? getText('master.system.open', levelFor(skill.ident))
      : getText(
          'master.system.level',
          this.curPoint + 1,
          majestySkill.getStrategySkillCount(skill),
        );
  }

  /**
   * Shows the effect of the skill now and with the next point, and the price of a strategy's next
   * level.
   */
  private _showGain(skill: MajestySkillRow): void {
    const [now, next] = [0, 1].map((more) => gainOfPoints(skill.effectType, this.curPoint + more));
    const hasFigure = !this._isStrategy && now !== '';
    this._gain.text = hasFigure ? getText('master.system.gain', now, next) : this._priceOfLevel;
    this._arrow.active = hasFigure;
    this._arrow.x = this._gain.node.width / 2;
  }

  private get _priceOfLevel(): string {
    const next = this._isStrategy ? this._nextLevel : undefined;
    return next ? getText('master.system.price', next.costPoint) : '';
  }

  private _showChoice(): void {
    const { taolueSkill } = Account.get().role.master;
    const isInUse = this._isStrategy && this._skill?.ident === taolueSkill;
    this._border.active = isInUse;
    this._inUse.active = isInUse;
  }

  /** Tells what the skill does. A strategy is also chosen or, when it is in use, put away. */
  private _onIcon(): void {
    if (!this._skill) {
      return;
    }
    const { ident, desc } = this._skill;
    if (this._isStrategy) {
      const isInUse = ident === Account.get().role.master.taolueSkill;
      const id = isInUse ? 0 : ident;
      ask(
        Protocol.C_2_S_MASTER_SELECT_TAOLUE_SKILL,
        { id },
        Protocol.S_2_C_MASTER_SELECT_TAOLUE_SKILL,
        { onAnswer: (used) => used.id !== id && warn('master.system.text28', levelFor(ident)) },
      );
      if (isInUse) {
        return;
      }
    }
    informOf(desc);
  }

  // Adding points

  private get _pressKey(): string {
    return `roleAttrPointItem${this.node.name}`;
  }

  private _beginPress(): void {
    if (this._add()) {
      this._stepTime = clock.now;
      UpdateManager.instance.registerUpdate(this._pressKey, () => this._hold());
    }
  }

  /** Goes on adding, until the button goes or a point is refused: that is said once. */
  private _hold(): void {
    if (clock.now - this._stepTime < STEP_TIME) {
      return;
    }
    this._stepTime = clock.now;
    if (!this._addBtn.node.active || !this._add()) {
      this._endPress();
    }
  }

  private _endPress(): void {
    UpdateManager.instance.unRegisterUpdate(this._pressKey);
  }

  /** Asks for one more point; false when the player lacks something. */
  private _add(): boolean {
    if (!this._skill) {
      return false;
    }
    return this._isStrategy ? this._raiseStrategy(this._skill) : this._addPoint(this._skill);
  }

  private _addPoint({ effectType, levelLimit }: MajestySkillRow): boolean {
    if (Account.get().role.level < levelLimit) {
      warn('master.system.text5', levelLimit);
      return false;
    }
    if (!this._canPay(priceOfPoint(effectType, this.curPoint))) {
      return false;
    }
    ask(
      Protocol.C_2_S_MASTER_ALLOC_SKILL,
      {
        skill_type: this._skillType,
        effect_type: effectType,
      },
      Protocol.S_2_C_MASTER_ALLOC_SKILL,
    );
    return true;
  }

  private _raiseStrategy({ ident }: MajestySkillRow): boolean {
    const next = this._nextLevel;
    if (!next) {
      return false;
    }
    const { levelLimit = 0, costPoint } = next;
    if (Account.get().role.master.level < levelLimit) {
      warn('master.system.text28', levelLimit);
      return false;
    }
    if (!this._canPay(costPoint)) {
      return false;
    }
    ask(Protocol.C_2_S_MASTER_ALLOC_TAOLUE, { id: ident }, Protocol.S_2_C_MASTER_LOAD_ALL_INFO);
    return true;
  }

  private _canPay(cost: number): boolean {
    if (cost > this.leftPoint) {
      warn('master.system.text27', cost);
      return false;
    }
    return true;
  }
}

/** The lord's level from which on a strategy can be used. */
const levelFor = (strategy: number): number =>
  StaticData.instance.majestySkill.getStrategyMinLimitLevel(strategy);
