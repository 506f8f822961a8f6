/*
 * Greets the player with the lady whose id is saved as the welcome choice. Loading reads her
 * record once, places her picture, picks words by her id and the hour, and then starts the
 * entrance. The entrance is two independent tweens kept in step by one shared duration.
 */
import { Account } from '@/cache/account/Account';
import { wordsOfWelcome } from '@/cache/confidant/confidantWords';
import { KeepAlive } from '@/cache/connection/KeepAlive';
import { UIView } from '@/core/common/UIView';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Animator, ease, Label, Node, ref, tween } from '@/engine';
import { playAsyncAni } from '@/utils/asyncPictures';
import { shiftOf } from '../famousLadies';
import { LivingLady } from '../info/LivingLady';
import { clipOf } from '../ladyPictures';

/** Entrance of the lady from the left, before she speaks. */
const COME = { way: 90, seconds: 0.4 } as const;

/** Greeting in the player's city by the chosen lady; a tap closes it. */
export class ConfidantWelcomeUI extends UIView {
  private _beautyAni = ref(Animator, 'lady/beautyAni');
  private _lady = ref(LivingLady, 'lady/beautyAni');
  private _place = ref(Node, 'lady');
  private _talkNode = ref(Node, 'talkNode');
  private _talkLb = ref(Label, 'talkNode/talkLb');
  private _name = ref(Label, 'talkNode/name');

  override onLoad(): void {
    super.onLoad();
    const { confidant } = Account.get().role;
    const record = confidant.getTongQueData(confidant.welcomeId);
    const shift = shiftOf(record.id);
    playAsyncAni(this._beautyAni, clipOf(record));
    // The picture gets the opposite of the shift applied to its node: for a shift of (10, -5) the
    // node stands at (10, -5) and `show` receives (-10, 5). Change both together.
    this._lady.show(record, { x: -shift.x, y: -shift.y });
    this._beautyAni.node.setPosition(shift.x, shift.y);
    this._name.text = record.name;
    this._name.node.color = record.nameColor;
    // The server time is in seconds while Date takes milliseconds. The hour, 0 to 23, is that of
    // the device's time zone.
    const hour = new Date(KeepAlive.instance.serverUTCTime * 1000).getHours();
    this._talkLb.text = wordsOfWelcome(record.id, hour);
    this._comeIn();
  }

  private _comeIn(): void {
    const { _place: place, _talkNode: talk } = this;
    // The place of rest is read before the node is moved. From x = 0 she starts at -90 and is back
    // at 0 after 0.4 seconds; the words then fade in until 0.6.
    const { x } = place;
    place.x = x - COME.way;
    place.opacity = 0;
    tween(place).to(COME.seconds, { x, opacity: 255 }, ease.sineOut).start();
    talk.opacity = 0;
    tween(talk).delay(COME.seconds).to(0.2, { opacity: 255 }).start();
  }

  onSetting(): void {
    this.disposeSelf();
    UIManager.instance.open(ViewModule.CONFIDANT_WELCOME_SET_VIEW);
  }
}
