/*
 * Shows a skill beside its next level, with the scrolls and the force level that the step needs,
 * and asks the server for the upgrade. Only the force and the position are stored; _show reads the
 * skill through them and runs on opening and whenever the forces or materials change. The checks
 * in onUpgrade repeat on the tap what _showNeeds displays in colours.
 */
import { Account } from '@/cache/account/Account';
import { ask } from '@/core/common/ask';
import { shine } from '@/core/common/shine';
import { UIView } from '@/core/common/UIView';
import { writeText } from '@/core/common/writeText';
import { EventEnum } from '@/core/enum/EventEnum';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { UIManager } from '@/core/manager/UIManager';
import { Button, Label, Node, Picture, ref, setGrey } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import type { CommandSkillData } from '@/static_data/CommandSkillData';
import type { CommandSoldierData } from '@/static_data/CommandSoldierData';
import { INK, KitButton } from '@/theme';
import { getText } from '@/utils/getText';
import { inShort } from '@/utils/inShort';
import { outOf } from '@/utils/outOf';
import { warn } from '@/utils/warn';
import { showSkill } from '../showSkill';
import { refusedByForces } from './forceWishes';

/** The material of the first of the ten scrolls. */
const SKILL_MATERIAL_BASE_TYPE = 73;
/**
 * Opacity of the scrolls that are not needed, about half of the full 255.
 */
const RESTING = 130;

/** Raises a skill of an elite force with one of ten kinds of scrolls. */
export class CommandSkillUpgradePopView extends UIView {
  private _headNode = ref(Node, 'container/headNode');
  private _name = ref(Label, 'container/name');
  private _descLb = ref(Label, 'container/descLb');
  private _nextDescLb = ref(Label, 'container/nextDescLb');
  private _scrolls = ref(Node, 'container/scrolls');
  private _limitLb = ref(Label, 'container/limitLb');
  private _need = ref(Picture, 'container/need');
  private _countLb = ref(Label, 'container/countLb');
  private _upgradeBtn = ref(KitButton, 'container/upgradeBtn');

  private _force: CommandSoldierData | null = null;
  private _pos = 0;

  override init(force: CommandSoldierData, pos: number): void {
    this._force = force;
    this._pos = pos;
    this._show();
  }

  override onLoad(): void {
    super.onLoad();
    this.on(EventEnum.COMMAND_UPDATE_INFO_UI_EVENT, this._show);
    this.on(EventEnum.MATERIAL_UPDATE, this._show);
  }

  private _show(): void {
    const { _skill: skill } = this;
    // Nothing is drawn before init has set the force, so an update event that comes earlier does
    // no harm.
    if (!skill) {
      return;
    }
    const { skillJson, skillLvl, next } = skill;
    showSkill(this._headNode, skill);
    this._name.text = skillJson?.name ?? '';
    this._descLb.text = skillLvl > 0 ? (skillJson?.tooltip ?? '') : getText('command.tip28');
    this._nextDescLb.text = next?.skillJson?.tooltip ?? getText('horse.hint.text2');
    // Besides this, onUpgrade returns by itself when there is no next step.
    this._upgradeBtn.interactable = !skill.maxStatus;
    this._showNeeds(next);
  }

  /** Highlights the needed kind of scrolls. */
  private _showNeeds(next: CommandSkillData | null): void {
    const { level = 0 } = this._force ?? {};
    // At the highest level next is null, and the defaults leave a needLevel of 0 and no price.
    // Only the first entry of Reward is displayed here, while onUpgrade checks them all.
    const { needLevel = 0, Reward: [price] = [] } = next?.skillOpenJson ?? {};
    for (const [index, button] of this._scrolls.getComponentsInChildren(Button).entries()) {
      // The order of the buttons has to follow the material ids: the button at index 3 stands for
      // material 76.
      const id = SKILL_MATERIAL_BASE_TYPE + index;
      const isWanted = id === price?.value;
      setGrey(button.node, !isWanted);
      button.node.opacity = isWanted ? 255 : RESTING;
      writeText(button.node, 'num', inShort(heldOf(id), 0));
    }
    this._limitLb.text = needLevel > 0 ? getText('command.skill.level', needLevel) : '';
    // A force at level 4 with a needLevel of 5 gets the colour of loss; at 5 the condition is met.
    this._limitLb.node.color = level < needLevel ? INK.loss : INK.sand;
    // Without a price both numbers are 0, so the comparison below does not report a shortage. With
    // 3 held and 5 needed, the count turns to the colour of loss.
    const [held, num] = price ? [heldOf(price.value), price.num ?? 0] : [0, 0];
    this._need.path = price ? `images/material/scroll_${price.value}` : '';
    this._countLb.text = price ? outOf(held, num) : '';
    this._countLb.node.color = held < num ? INK.loss : INK.gold;
  }

  onUpgrade(): void {
    const { _force: force, _skill: skill } = this;
    const step = skill?.next?.skillOpenJson;
    if (!force || !step) {
      return;
    }
    // The level is checked before the scrolls, so a player who lacks both is told about the level.
    if (force.level < step.needLevel) {
      warn('command.skill.level', step.needLevel);
    } else if (step.Reward.some(({ value, num = 0 }) => heldOf(value) < num)) {
      warn('etched.zhuzao.text11');
    } else {
      // The answer may arrive after the window has closed, hence the isValid check before the
      // shine. The new values are not written here but by _show, through the events heard in
      // onLoad.
      ask(
        Protocol.C_2_S_GENERAL_EXTRA_MILITARY_MASION_SKILL_LEVELUP,
        { soldier_id: force.id, pos: this._pos },
        Protocol.S_2_C_GENERAL_EXTRA_MILITARY_MASION_SKILL_LEVELUP,
        { ...refusedByForces, onAnswer: () => this.isValid && shine(this._headNode) },
      );
    }
  }

  /** Generals bring them home from their tasks. */
  onScroll(): void {
    this.disposeSelf();
    UIManager.instance.showMoudle(MOUDLE_TYPE.MOUDLE_DISPATCH);
  }

  /**
   * Looked up anew on each use, so a replaced skill record is picked up. The position serves as an
   * index, so skillsArray must be ordered by pos without gaps.
   */
  private get _skill(): CommandSkillData | undefined {
    return this._force?.skillsArray[this._pos];
  }
}

/**
 * Reads the player's current stock on each call, so the display and the check on a tap do not work
 * from a stored count.
 */
const heldOf = (material: number): number =>
  Account.get().role.material.getMaterialCountByMaterialId(material);
