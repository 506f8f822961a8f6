/*
 * Draws one general of the list and answers the taps on him. The list hands over an entry through
 * init, and _show derives the whole look from it: column, stamp, call, colour and words. A choice
 * goes the other way: select moves the border among the items under the same parent, then reports
 * the entry to the list. Recruiting sends a request, and the list calls welcome when the answer
 * names this general.
 */
import { ask } from '@/core/common/ask';
import { pop } from '@/core/common/pop';
import { UIView } from '@/core/common/UIView';
import { ease, Label, Node, optionalRef, ref, stopTweens, tween } from '@/engine';
import { StandingGeneral } from '@/modules/general/insight/StandingGeneral';
import { Protocol } from '@/network/protocol/Protocol';
import { picturePath } from '@/static_data/picturePath';
import { QUALITY_INK } from '@/theme';
import { getText } from '@/utils/getText';
import type { GeneralList, PrestigeGeneral } from './prestigeGenerals';

/** Distance and seconds of a hidden general's movement behind the column. */
const ASIDE = -34;
const [DUCK, HIDDEN] = [0.12, 0.36];

/** A general who stands free once his office is reached; until then he hides behind a column too slender for him. */
export class PrestigeGeneralItemView extends UIView {
  private _border = optionalRef(Node, 'border');
  private _achieveIcon = ref(Node, 'achieve_icon');
  private _achieveBg = ref(Node, 'achieve_bg');
  private _stamp = ref(Node, 'achieve_icon/stamp');
  private _call = ref(Node, 'achieve_icon/recruit');
  private _column = ref(Node, 'column');
  private _words = ref(Label, 'bubble/label');
  private _name = ref(Label, 'name');
  private _layer = ref(Label, 'layer');
  private _icon = ref(StandingGeneral, 'icon');

  private _list: GeneralList | null = null;
  private _entry: PrestigeGeneral | null = null;

  override init(list: GeneralList, entry: PrestigeGeneral): void {
    this._list = list;
    this._entry = entry;
    // The entry is stored in either case, but the nodes are touched just while the item is enabled
    // and in the scene.
    if (this.enabled && this.node.activeInScene) {
      this._show(entry);
    }
  }

  get selected(): boolean {
    return this._border?.active ?? false;
  }
  set selected(value: boolean) {
    if (this._border) {
      this._border.active = value;
    }
  }

  get entry(): PrestigeGeneral | null {
    return this._entry;
  }

  /** Selects the general; a hidden one is startled. */
  onSelect(): void {
    if (!this._entry?.isReach) {
      const { node } = this._icon;
      // A second tap may come while he is still aside. Without the stop and the reset two
      // movements would pull at the same x.
      stopTweens(node);
      node.x = 0;
      tween(node)
        .to(DUCK, { x: ASIDE }, ease.sineOut)
        .delay(HIDDEN)
        .to(DUCK, { x: 0 }, ease.sineOut)
        .start();
    }
    this.select();
  }

  select(): void {
    for (const item of this.node.parent?.getComponentsInChildren(PrestigeGeneralItemView) ?? []) {
      item.selected = item === this;
    }
    if (this._entry) {
      this._list?.onGeneralSelected(this._entry);
    }
  }

  onRecruit(): void {
    const { C_2_S_BATTLE_PROTECT_RECRUIT_GENERAL, S_2_C_BATTLE_PROTECT_RECRUIT_GENERAL } = Protocol;
    // The offer's own number, which can differ from the place in the list, since offers with no
    // general for the country are left out there.
    const { index = 0 } = this._entry ?? {};
    ask(C_2_S_BATTLE_PROTECT_RECRUIT_GENERAL, { index }, S_2_C_BATTLE_PROTECT_RECRUIT_GENERAL, {
      refusal: Protocol.S_2_C_BATTLE_PROTECT_PRESTIGE_INFO,
    });
  }

  /** Plays the arrival of a recruited general. */
  welcome(): void {
    this._showStamp(true);
    pop(this._stamp);
  }

  private _showStamp(serves: boolean): void {
    this._stamp.active = serves;
    this._call.active = !serves;
  }

  private _show({ generalInfo, officerName, isReach, serves, missing }: PrestigeGeneral): void {
    const { ident, name, icon, qualityType } = generalInfo;
    this._achieveIcon.active = isReach;
    this._achieveBg.active = isReach;
    // Stamp and call both lie under achieve_icon, so neither is seen before the office is reached.
    this._showStamp(serves);
    this._column.active = !isReach;
    // Taking the absolute value first lets the method run repeatedly: a scale of -0.8 stays -0.8
    // for a hidden general and becomes 0.8 once his office is reached.
    this._icon.node.scaleX = Math.abs(this._icon.node.scaleX) * (isReach ? 1 : -1);
    this._icon.show(picturePath(icon));
    this._name.text = name;
    this._name.node.color = QUALITY_INK[qualityType];
    this._layer.text = officerName;
    this._words.text = isReach
      ? getText(`protect.general.here.${ident}`)
      : getText(`protect.general.wait.${ident}`, missing);
  }
}
