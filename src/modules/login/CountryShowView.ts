/*
 * Shows one country with its lord, flag and generals, takes a name for the new role, and asks the
 * server to create it. `onLoad` settles the country first, since the pictures, the texts, the
 * heads and the later request all read `countryId`. Creation is a round trip: `onCreate` queues
 * the name and locks the button, and the answer either unlocks it or enters the game under the
 * queued name. The button's `interactable` also serves as the flag for a pending request, which
 * `onClose` respects.
 */
import { Account } from '@/cache/account/Account';
import { UIView } from '@/core/common/UIView';
import { ServerRetEnum } from '@/core/enum/ServerRetEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Button, EditBox, instantiate, Label, Node, prefabRef, ref, Sprite, tween } from '@/engine';
import { Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { picturePath } from '@/static_data/picturePath';
import { StaticData } from '@/static_data/StaticData';
import { showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';
import { MathUtil } from '@/utils/MathUtil';
import { nameFault } from '@/utils/nameFault';
import { warn } from '@/utils/warn';
import { COUNTRIES } from './countries';
import { NewRoleHeroHead } from './NewRoleHeroHead';

/** Seconds without an answer after which the request can be repeated. */
const ANSWER_TIMEOUT = 5;

/** The last step to a new role: its name, and the general who goes with it. */
export class CountryShowView extends UIView {
  /** Country, one of `COUNTRIES`; 0 for a random one. */
  countryId = 0;
  onBack: (() => void) | null = null;
  _heroHead = prefabRef();

  private _glow = ref(Node);
  private _lord = ref(Sprite, 'zhugong');
  private _flag = ref(Sprite);
  private _countryName = ref(Label, 'panel/country_name');
  private _countryLine = ref(Label, 'panel/country_line');
  private _generals = ref(Node, 'panel/general_list');
  private _say = ref(Label, 'panel/say');
  private _name = ref(EditBox, 'panel/name_editbox');
  private _dice = ref(Node, 'panel/btn_rand');
  private _btnCreate = ref(Button, 'panel/btn_create');

  /** Heads by index in the country's list. */
  private readonly _heads = new Map<number, NewRoleHeroHead>();
  /**
   * Index in the country's `companions`, not the id of a general. It is sent as `appearance_id`.
   */
  private _general = 0;
  /** The names that the server has been asked for; it answers in their order. */
  private readonly _names: string[] = [];

  override onLoad(): void {
    super.onLoad();
    // A country set before loading is kept; only 0 is replaced by a random one.
    this.countryId ||= MathUtil.randomRangeInt(1, 3);
    this.hear(Protocol.S_2_C_ACCOUNT_CREATE, this._onCreate);
    // The suggestion replaces whatever stands in the field, including what the player has typed.
    this.hear(Protocol.S_2_C_RAND_NAME, ({ name }) => {
      this._name.text = name;
    });
    this._showCountry();
    this._showGenerals();
    this._name.text = Account.get().randName;
  }

  onClose(): void {
    // The role may have been made already, and only this screen enters it.
    if (!this._btnCreate.interactable) {
      return;
    }
    this.node.destroy();
    this.onBack?.();
  }

  onRandName(): void {
    // Turns the dice once around from its present angle, whether or not a name comes back.
    tween(this._dice)
      .to(0.3, { angle: this._dice.angle - 360 })
      .start();
    Connection.get().send(Protocol.C_2_S_RAND_NAME);
  }

  onCreate(): void {
    const name = this._name.text.trim();
    const fault = nameFault(name);
    if (fault) {
      warn(fault);
      return;
    }
    // The answer carries no name that is read here, so each request leaves its own in the queue.
    // If one for A times out and B is sent, the first answer takes A and the second takes B.
    this._names.push(name);
    this._btnCreate.interactable = false;
    // Without this, a lost answer would leave both the create button and the way back locked.
    this.scheduleOnce(this._stopWaiting, ANSWER_TIMEOUT);
    Connection.get().send(Protocol.C_2_S_ACCOUNT_CREATE, {
      name,
      country_id: COUNTRIES[this.countryId].type,
      appearance_id: this._general,
    });
  }

  private _showCountry(): void {
    const { colour, lord, isMirrored, flag } = COUNTRIES[this.countryId];
    this._glow.color = colour;
    this._lord.node.scaleX = isMirrored ? -1 : 1;
    showAsyncImage(this._lord, lord);
    showAsyncImage(this._flag, flag);
    this._countryName.text = getText(`new.role.country${this.countryId}`);
    this._countryLine.text = getText(`new.role.line${this.countryId}`);
  }

  private _showGenerals(): void {
    const { companions, frame } = COUNTRIES[this.countryId];
    for (const [place, id] of companions.entries()) {
      const node = instantiate(this._heroHead);
      const head = node.getComponent(NewRoleHeroHead);
      const general = StaticData.instance.preLoaded.getGeneralById(id);
      // A general without data gets no head. The others keep their index: if the second of three
      // is left out, the map holds 0 and 2, which still match `companions`.
      if (head && general) {
        head.generalInfo = { name: general.name, icon: picturePath(general.icon) };
        head.frame = frame;
        node.on('touch-end', () => this._choose(place));
        this._generals.addChild(node);
        this._heads.set(place, head);
      }
    }
    this._choose(0);
  }

  private _choose(general: number): void {
    this._general = general;
    const { companions } = COUNTRIES[this.countryId];
    // The text goes by the general's id, which is looked up from the index.
    this._say.text = getText(`new.role.general${companions[general]}`);
    for (const [place, head] of this._heads) {
      head.isSelected = place === general;
    }
  }

  /**
   * An arrow function, so that `this` still holds when the scheduler calls it.
   */
  private readonly _stopWaiting = (): void => {
    this._btnCreate.interactable = true;
  };

  /** The loading screen below goes on as soon as the server lets the new role in. */
  private _onCreate({ ret }: Answers['S_2_C_ACCOUNT_CREATE']): void {
    // Taken out before the result is checked, because a refusal uses up its name too; otherwise
    // the next answer would be paired with the wrong one.
    const name = this._names.shift() ?? '';
    if (ret !== ServerRetEnum.SUCCESS) {
      this._stopWaiting();
      warn('createAccount.refused');
      return;
    }
    const account = Account.get();
    account.role.isCreateRole = true;
    account.lastLoginRoleName = name;
    Connection.get().send(Protocol.C_2_S_ENTER_GAME, { name });
    UIManager.instance.hide(ViewModule.NEW_ROLE_VIEW);
  }
}
