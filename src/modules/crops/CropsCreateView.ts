/*
 * Takes a name and a declaration, checks the name and the player's money, and asks the server to
 * found the corps. Typing runs onName, which locks the button for an empty name and repaints the
 * flag. Sending does not close the form: _onCreated does so once the new corps is announced, while
 * a refusal only shows a message and leaves the input in place.
 */
import { Account } from '@/cache/account/Account';
import { CDManager } from '@/cache/role/CDManager';
import { limits } from '@/config/settings';
import { ask } from '@/core/common/ask';
import { UIView } from '@/core/common/UIView';
import { CDTimeEnum } from '@/core/enum/GameEnum';
import { MAX_LIMIT } from '@/core/enum/TypeEnum';
import { Button, EditBox, ease, Label, Node, ref, stopTweens, tween } from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { StaticData } from '@/static_data/StaticData';
import { DateTimeUtil } from '@/utils/DateTimeUtil';
import { inform } from '@/utils/inform';
import { inShort } from '@/utils/inShort';
import { nameFault } from '@/utils/nameFault';
import { StringUtil } from '@/utils/StringUtil';
import { warn } from '@/utils/warn';
import { firstOf } from './CropIconItem';

const SWEEP = 0.125;

/** Form that founds a corps. The flag shows the first character of the name as it is typed. */
export class CropsCreateView extends UIView {
  private _letter = ref(Label, 'board/flag/letter');
  private _painter = ref(Node, 'board/flag/painter');
  private _name = ref(EditBox, 'board/name_box');
  private _words = ref(EditBox, 'board/words_box');
  private _price = ref(Label, 'board/price');
  private _createBtn = ref(Button, 'board/create_btn');

  override start(): void {
    super.start();
    this.hear(Protocol.S_2_C_CREATE_CROPS, this._onCreated);
    this._price.text = inShort(priceOfCorps());
    // Run once without typing, so that the button is locked while the name is empty.
    this.onName();
  }

  onName(): void {
    const name = this._name.text.trim();
    this._createBtn.interactable = name !== '';
    // Only a new first character starts the stroke: going from "Wolf" to "Wolfs" leaves the flag
    // alone.
    if (this._letter.text !== firstOf(name)) {
      this._letter.text = firstOf(name);
      this._paint();
    }
  }

  /** Plays the brush stroke that reveals the character on the flag. */
  private _paint(): void {
    const { node } = this._letter;
    for (const part of [node, this._painter]) {
      // With quick typing the former stroke may still be running, and it would go on changing the
      // same opacity and angle.
      stopTweens(part);
    }
    node.opacity = 0;
    // The letter waits for one SWEEP while the painter turns to 8, then fades in during the second
    // while it turns back, 0.25 in all.
    tween(node).delay(SWEEP).to(SWEEP, { opacity: 255 }).start();
    tween(this._painter)
      .to(SWEEP, { angle: 8 }, ease.sineOut)
      .to(SWEEP, { angle: 0 }, ease.sineIn)
      .start();
  }

  onCreate(): void {
    const crops_name = this._name.text.trim();
    const fault = nameFault(crops_name);
    if (fault) {
      warn(fault);
      return;
    }
    if (Account.get().role.money < priceOfCorps()) {
      warn('dialog.cg.found.poor');
      return;
    }
    const words = StaticData.instance.checkSensitiveWord(this._words.text.trim()).str;
    // Cut after the word check, so the limit holds for the text that is sent even if the check
    // changed its length.
    const declare_content = StringUtil.subStringByLen(words, limits.MAX_CROPS_DECLARE_MSG_LEN);
    const values = { crops_name, declare_content };
    ask(Protocol.C_2_S_CREATE_CROPS, values, Protocol.S_2_C_CREATE_CROPS, {
      refusal: Protocol.S_2_C_LOAD_CROPS_PERSON_INFO,
      // An uncertain refusal brings no message.
      onRefusal: (isCertain) => isCertain && tellRefusal(),
    });
  }

  /** Ends the form if the news is about the player's own corps. */
  private _onCreated({ crops_leader_name, crops_name }: Answers['S_2_C_CREATE_CROPS']): void {
    if (crops_leader_name === Account.get().role.accName) {
      inform('dialog.cg.found.done', crops_name);
      this.disposeSelf();
    }
  }
}

/**
 * Without an entry in the table the price is 0, both on the label and in the comparison with the
 * player's money.
 */
const priceOfCorps = () =>
  StaticData.instance.types.getMaxLimitById(MAX_LIMIT.CREATE_LEGION_COST)?.value ?? 0;

function tellRefusal(): void {
  // The reason is derived from the waiting time and not from the answer: while the time runs it is
  // named, otherwise the other message is shown.
  const left = CDManager.instance.getCDTime(CDTimeEnum.JOIN_CORPS);
  if (left > 0) {
    warn('legion.world.text7', DateTimeUtil.downTime(left));
  } else {
    warn('dialog.cg.found.taken');
  }
}
