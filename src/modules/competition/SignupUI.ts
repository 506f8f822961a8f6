/*
 * Builds the three zone items, requests the number of players in them and keeps the sign-up button
 * and the automatic tick in step with the model. Taps send requests without changing the state
 * here; the display follows once the events for sign-up or status arrive. _wasIn remembers the
 * last state shown, so that the own zone pops at the moment of signing up and not at each later
 * event.
 */
import { Competition } from '@/cache/competition/Competition';
import { pop } from '@/core/common/pop';
import { UIItem } from '@/core/common/UIItem';
import { EventEnum } from '@/core/enum/EventEnum';
import { addCopy, Button, Label, Node, prefabRef, ref, Toggle } from '@/engine';
import type { Answers } from '@/network/protocol/Protocol';
import { CompetitionZone } from '@/network/protocol/ProtocolCompetition';
import { getText } from '@/utils/getText';
import { SignUpItem } from './SignUpItem';

const { LOW, MIDDLE, HIGH } = CompetitionZone;

/** The sign-up: the three level zones, and how many want to fight there. */
export class SignupUI extends UIItem {
  _itemPfb = prefabRef();

  private _itemParent = ref(Node, 'zones');
  private _button = ref(Button, 'sign_up');
  private _auto = ref(Toggle, 'auto');

  private _items: SignUpItem[] = [];
  /**
   * Taken from the model, so a view opened after the sign-up does not pop.
   */
  private _wasIn = Competition.instance.hasSignedup;

  override onLoad(): void {
    super.onLoad();
    // The order has to match the counts in refresh, which finds the items by index.
    for (const zone of [LOW, MIDDLE, HIGH]) {
      const item = addCopy(this._itemParent, this._itemPfb, SignUpItem);
      item.init(zone);
      this._items.push(item);
    }
    this.on(EventEnum.COMPETITION_ON_SIGNUP_NUM, this.refresh);
    this.on(EventEnum.COMPETITION_ON_SIGNUP, this._showState);
    this.on(EventEnum.COMPETITION_ON_STATUS, this._showState);
    this.onStale(this._ask);
    // Comes after the loop, since it goes through the items as well.
    this._showState();
  }

  override start(): void {
    this._ask();
  }

  private _ask(): void {
    Competition.instance.msg.signupNumReq();
  }

  refresh({ lowNum, midNum, highNum }: Answers['S_2_C_COMPETITION_SIGNUP_NUM']): void {
    for (const [index, count] of [lowNum, midNum, highNum].entries()) {
      this._items[index]?.refresh(count);
    }
  }

  private _showState(): void {
    const { hasSignedup, autoSign } = Competition.instance;
    this._button.interactable = !hasSignedup;
    const label = this._button.node.getComponentInChildren(Label);
    if (label) {
      label.text = getText(`competition.signup.button${hasSignedup ? '.done' : ''}`);
    }
    this._auto.setSilently(autoSign);
    for (const item of this._items) {
      item.speak();
      // Needs the change from not signed up to signed up. If the state is told twice, _wasIn is
      // already true the second time and nothing pops.
      if (item.isOwn && hasSignedup && !this._wasIn) {
        pop(item.node);
      }
    }
    // Must follow the loop, which still compares with the previous state.
    this._wasIn = hasSignedup;
  }

  onSignUp(): void {
    Competition.instance.msg.signupReq();
  }

  /** The tick follows the server, which may say no. */
  onAuto(): void {
    // Puts the tick back to the model's value after the tap; it changes when _showState reads a
    // new one.
    this._auto.setSilently(Competition.instance.autoSign);
    Competition.instance.msg.autoSignUpReq();
  }
}
