/*
 * Shows one post of the stage and turns a tap into the step that its state allows. The state is
 * not stored but worked out from the cell: a general_id above 0 holds the post, otherwise the
 * remaining rest decides between waiting and free. init takes the cell and starts a refresh each
 * second, so the countdown falls and the post becomes free without a new cell. A tap works the
 * state out again from the same cell.
 */
import { ask } from '@/core/common/ask';
import { shine } from '@/core/common/shine';
import { UIView } from '@/core/common/UIView';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { ease, Label, Node, ref, Sprite, tween } from '@/engine';
import { StandingGeneral } from '@/modules/general/insight/StandingGeneral';
import { Protocol } from '@/network/protocol/Protocol';
import type { ProtocolInheritGeneralCell } from '@/network/protocol/ProtocolGeneralAppoint';
import { priceOfPost } from '@/rules/appointmentStage';
import { picturePath } from '@/static_data/picturePath';
import { StaticData } from '@/static_data/StaticData';
import { QUALITY_INK, QUALITY_LIGHT } from '@/theme';
import { showAsyncImage } from '@/utils/asyncPictures';
import { DateTimeUtil } from '@/utils/DateTimeUtil';
import { getText } from '@/utils/getText';
import { MessageBox, MessageBoxOption } from '@/utils/MessageBox';
import type { GeneralAppointStageView } from './GeneralAppointStageView';
import { secondsOfRest } from './secondsOfRest';
import { nameOf } from './showPerson';

const PLINTHS = 'ui/scenes/stage/plinth/';
/** The way of a general who steps up. */
const WAY = -46;

/** A post of the appointment stage: free, held by a general, or at rest after one has left. */
export class GeneralAppointPosView extends UIView {
  private _plinth = ref(Sprite, 'plinth');
  private _add = ref(Node, 'add');
  private _general = ref(Node, 'general');
  private _avatar = ref(StandingGeneral, 'general/avatar');
  private _quality = ref(Node, 'general/quality');
  private _name = ref(Label, 'general/name');
  private _countDown = ref(Node, 'count_down');
  private _time = ref(Label, 'count_down/cd_lable');
  private _down = ref(Node, 'down');

  private _cell: ProtocolInheritGeneralCell | null = null;
  private _stage: GeneralAppointStageView | null = null;

  get pos(): number | undefined {
    return this._cell?.pos;
  }

  get generalCell(): ProtocolInheritGeneralCell | null {
    return this._cell;
  }

  override onLoad(): void {
    super.onLoad();
    this.node.on('touch-end', this._onTap, this);
  }

  override init(cell: ProtocolInheritGeneralCell, stage: GeneralAppointStageView): void {
    this._cell = cell;
    this._stage = stage;
    // init may run again with a new cell; without this, a second timer could join the first.
    this.unschedule(this._refresh);
    this.schedule(this._refresh, 1);
    this._refresh();
    // A post without a general finds no row here. Name and picture then keep their old values, out
    // of sight because _refresh has hidden their node.
    const row = StaticData.instance.general.getGeneralById(cell.general_id);
    if (row) {
      this._avatar.show(picturePath(row.icon));
      this._name.text = nameOf(row);
      this._name.node.color = QUALITY_INK[row.qualityType];
      this._quality.color = QUALITY_LIGHT[row.qualityType];
    }
  }

  /** Plays the arrival of a new general. */
  welcome(): void {
    const { node: person } = this._avatar;
    // The resting place is read before the shift: the figure starts 46 to the left of it, unseen,
    // and slides back in 0.3 seconds. The shine waits for the end of the slide.
    const { x } = person;
    Object.assign(person, { x: x + WAY, opacity: 0 });
    tween(person)
      .to(0.3, { x, opacity: 255 }, ease.sineOut)
      .call(() => shine(this._plinth.node, '20-Reincarnation'))
      .start();
  }

  /**
   * As an arrow function in a field it keeps its receiver when the timer calls it, and unschedule
   * gets the same reference that schedule got.
   */
  private _refresh = (): void => {
    const { general_id = 0, cd_time = 0 } = this._cell ?? {};
    const isHeld = general_id > 0;
    // A held post counts as having no rest, whatever its cd_time says, so general, countdown and
    // plus sign do not appear together.
    const rest = isHeld ? 0 : secondsOfRest(cd_time);
    this._general.active = isHeld;
    this._down.active = isHeld;
    this._countDown.active = rest > 0;
    this._add.active = !isHeld && rest === 0;
    this._time.text = DateTimeUtil.downTime(rest);
    showAsyncImage(this._plinth, PLINTHS + (isHeld ? 'held' : 'free'));
  };

  private _onTap(): void {
    const cell = this._cell;
    const stage = this._stage?.stageInfo;
    // Without the stage data no tap is taken, since the choice of a general needs it.
    if (!cell || !stage) {
      return;
    }
    if (cell.general_id > 0) {
      UIManager.instance.open(ViewModule.GENERAL_POINT_DOWN_GENERAL_VIEW, cell);
    } else if (secondsOfRest(cell.cd_time) > 0) {
      this._askToHurry(cell);
    } else {
      const { GENERAL_POINT_CHOOSE_GENERAL_VIEW } = ViewModule;
      UIManager.instance.open(GENERAL_POINT_CHOOSE_GENERAL_VIEW, cell.type, cell.pos, stage);
    }
  }

  private _askToHurry({ type: pos_type, pos, cd_time }: ProtocolInheritGeneralCell): void {
    // The price follows the rest at the moment of the tap, and the text and the cost of the
    // question share this one value.
    const price = priceOfPost(secondsOfRest(cd_time));
    const question = new MessageBoxOption(getText('generalAppoint.cd.ask', price));
    question.cost = price;
    // The request goes out from the success callback, not when the question is shown.
    question.success = () => {
      ask(
        Protocol.C_2_S_GENERAL_EXTRA_APPOINTMENT_STAGE_CD,
        { pos_type, pos },
        Protocol.S_2_C_GENERAL_EXTRA_APPOINTMENT_STAGE_CD,
      );
    };
    MessageBox.Show(question);
  }
}
