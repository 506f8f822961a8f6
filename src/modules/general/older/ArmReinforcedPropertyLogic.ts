/*
 * Shows one step in a chain of reinforcements: the soldiers before and after, the materials, and
 * arrows to the neighbouring steps. `init` derives everything from a general and a pair of ids,
 * and the arrows and the server's answer go through it too. A step can be bought only if it
 * directly follows those the general has made, which `stepsMade` reads from his `own_soldiers`.
 * After a purchase the roster is amended first and the step is then shown anew.
 */
import { Account } from '@/cache/account/Account';
import { VexaPath } from '@/config/VexaPath';
import { ask } from '@/core/common/ask';
import { UIView } from '@/core/common/UIView';
import { addCopy, Button, Label, Node, prefabRef, ref, ScrollView, Sprite } from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type { GeneralData } from '@/static_data/GeneralData';
import type { ReinforceItem } from '@/static_data/ReinforcedSoldierJson';
import { StaticData } from '@/static_data/StaticData';
import { showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';
import { inform } from '@/utils/inform';
import { MessageBox } from '@/utils/MessageBox';
import { showRates } from '../arm/rates';
import { soldierNameColor } from '../arm/soldierNameColor';
import { ArmUpMaterialItemLogic } from './ArmUpMaterialItemLogic';

/** Step of a reinforcement: soldiers before and after it, and its price. */
export class ArmReinforcedPropertyLogic extends UIView {
  _preMaterialItem = prefabRef();

  private _left = ref(Node, 'left');
  private _right = ref(Node, 'right');
  private _leftInfo = ref(Node, 'left_info');
  private _rightInfo = ref(Node, 'right_info');
  private _leftArrow = ref(Node, 'left_arrow');
  private _rightArrow = ref(Node, 'right_arrow');
  private _materials = ref(ScrollView, 'materials');

  private _generalId = 0;
  /**
   * Fetched from the roster at each `init`; undefined if he is not there, and then no step is
   * open.
   */
  private _general: GeneralData | undefined;
  private _originSoldierId = 0;
  private _nextSoldierId = 0;
  private _isHaveLeft = false;
  private _isHaveRight = false;
  /**
   * Price of the step on show, kept for the question before the purchase.
   */
  private _reinforcedMaterial: readonly ReinforceItem[] = [];

  get isHaveLeft(): boolean {
    return this._isHaveLeft;
  }

  get isHaveRight(): boolean {
    return this._isHaveRight;
  }

  override onLoad(): void {
    super.onLoad();
    this.hear(Protocol.S_2_C_REINFORCED_SOLDIER, this._onReinforced);
    this._leftArrow.on('touch-end', this._onLeftShift, this);
    this._rightArrow.on('touch-end', this._onRightShift, this);
    // The button lies outside this panel and may be missing, hence the optional call.
    this._doUp?.node.on('touch-end', this._doArmReinforced, this);
  }

  /** @param nextId Soldiers after the step; 0 shows the step that has led to `originId`. */
  override init(generalId: number, originId: number, nextId: number): void {
    const { reinforceSoldier } = StaticData.instance;
    const isNext = nextId > 0;
    this._generalId = generalId;
    this._general = Account.get().role.general.getGeneralById(generalId);
    // In a chain 11, 12, 13 the call with origin 12 and next 13 shows 12 to 13. With origin 13 and
    // next 0 it shows the same step, since 12 comes before 13.
    this._originSoldierId = isNext ? originId : reinforceSoldier.getPreSoldierId(originId);
    this._nextSoldierId = isNext ? nextId : originId;
    // The arrows look past both ends of the step: for 11 to 12 in that chain there is nothing on
    // the left and 13 on the right.
    this._isHaveLeft = reinforceSoldier.getPreSoldierId(this._originSoldierId) > 0;
    this._isHaveRight = reinforceSoldier.getToSoldierId(this._nextSoldierId) > 0;
    this._leftArrow.active = this._isHaveLeft;
    this._rightArrow.active = this._isHaveRight;
    showSide(this._left, this._leftInfo, this._originSoldierId);
    showSide(this._right, this._rightInfo, this._nextSoldierId);
    if (this._doUp) {
      // Needs `_general` and `_nextSoldierId`, so it must follow their assignment.
      this._doUp.interactable = this._isOpen();
    }
    this._showMaterials();
  }

  /** Steps are made once, and in the order of their chain. */
  private _isOpen(): boolean {
    // With chain 11, 12, 13 and 12 reached, `stepsMade` gives 1. The step to 13 has index 2, which
    // is 1 + 1, and is open; the step to 12 has index 1 and is closed as already made.
    const chain = StaticData.instance.reinforceSoldier.getAllSoldierId(this._nextSoldierId);
    return (
      this._general !== undefined &&
      chain.indexOf(this._nextSoldierId) === stepsMade(this._general, chain) + 1
    );
  }

  private _showMaterials(): void {
    const { reinforceSoldier } = StaticData.instance;
    const step = reinforceSoldier.getReinforcedItems(this._originSoldierId, this._nextSoldierId);
    // A step without a price entry shows an empty list.
    this._reinforcedMaterial = step ?? [];
    // Rows of the step shown before have to go, as the same list is filled again.
    this._materials.content?.destroyChildren();
    for (const { num, material, ident } of this._reinforcedMaterial) {
      addCopy(this._materials.content, this._preMaterialItem, ArmUpMaterialItemLogic).init(
        this,
        num,
        material ?? null,
        ident,
      );
    }
  }

  // Along the chain

  _onLeftShift(): void {
    if (this._isHaveLeft) {
      // Next 0 makes `init` look up the step that ends at the present origin, which is one to the
      // left.
      this.init(this._generalId, this._originSoldierId, 0);
    }
  }

  _onRightShift(): void {
    if (this._isHaveRight) {
      const next = StaticData.instance.reinforceSoldier.getToSoldierId(this._nextSoldierId);
      this.init(this._generalId, this._nextSoldierId, next);
    }
  }

  // The step

  _doArmReinforced(): void {
    // Touches arrive from the node itself, not through the button, so its state has to be checked
    // here. A missing button ends the call as well.
    if (!this._doUp?.interactable) {
      return;
    }
    // Each material becomes a number and a name, such as `5*Wood`.
    const cost = this._reinforcedMaterial.map(({ num, material }) => `${num}*${material?.name}`);
    MessageBox.Show(getText('general.Reinforced.Notice', cost.join('，')), '', () => {
      ask(
        Protocol.C_2_S_REINFORCED_SOLDIER,
        {
          general_id: this._generalId,
          soldier_id: this._originSoldierId,
        },
        Protocol.S_2_C_REINFORCED_SOLDIER,
      );
    });
  }

  private _onReinforced(answer: Answers['S_2_C_REINFORCED_SOLDIER']): void {
    const { general_id, origin_soldier_id: from, current_soldier_id: to } = answer;
    inform('general.Reinforced.sucess');
    const { general: roster } = Account.get().role;
    // A copy of the general's map with the new step added; if he has none yet, it starts empty.
    const made = new Map(roster.getGeneralById(general_id)?.own_soldiers).set(from, to);
    roster.amendGeneralData(general_id, made, 'own_soldiers');
    // The roster is amended for whichever general is named, the panel only if he is the one on
    // show.
    if (general_id === this._generalId) {
      // Shows the step just made. Its index now equals `stepsMade`, not one more, so the button is
      // switched off until the player moves on to the right.
      this.init(general_id, to, 0);
    }
  }

  /** Button beside the panel. */
  private get _doUp(): Button | null {
    // Looked up at each use, and null without a parent or without the button.
    return this.node.parent?.find('do_up')?.getComponent(Button) ?? null;
  }
}

/** How far a general has come along a chain, whether he is told step by step or from its start to its end. */
export function stepsMade({ own_soldiers: made }: GeneralData, chain: readonly number[]): number {
  // Ids from other chains give -1, and the 0 keeps them from counting. In chain 11, 12, 13 the
  // entries 11 to 12 and 12 to 13 give max(0, 1, 2) = 2, and a single entry 11 to 13 gives 2 as
  // well.
  return Math.max(0, ...[...(made?.values() ?? [])].map((id) => chain.indexOf(id)));
}

function showSide(side: Node, info: Node, soldierId: number): void {
  const soldier = StaticData.instance.soldier.getSoldierById(soldierId);
  const name = side.find('soldier_name')?.getComponent(Label);
  const icon = side.find('soldier_icon')?.getComponent(Sprite);
  // If the row or one of the nodes is missing, the side stays as it was and the error is logged.
  if (!soldier || !name || !icon) {
    console.error(`There are no soldiers ${soldierId}`);
    return;
  }
  name.text = soldier.name;
  name.node.color = soldierNameColor(soldier);
  showRates(info, soldier, { number: 'value', grade: 'score' });
  showAsyncImage(icon, VexaPath.IMAGES_SOLDIER_ICON + soldier.file.toLowerCase());
}
