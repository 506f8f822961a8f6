/*
 * Offers the generals who fit a post and asks the server to seat the chosen one. init works out
 * the candidates, onEnable turns them into rows, and a tapped row calls setCurrentGeneral, which
 * _onConfirm reads. So init has to run before onEnable, or the list is built from an empty array.
 */
import { Account } from '@/cache/account/Account';
import { ask } from '@/core/common/ask';
import { UIView } from '@/core/common/UIView';
import type { GeneralPosTypeEnum } from '@/core/enum/GeneralEnum';
import { instantiate, Node, type PointerInput, prefabRef, ref, ScrollView } from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type { GeneralRow } from '@/static_data/GeneralJson';
import { StaticData } from '@/static_data/StaticData';
import { GeneralAppointStageChooseGeneralAvatarView } from './GeneralAppointStageChooseGeneralAvatarView';

/** Seats one of the player's generals on a free post of the appointment stage. */
export class GeneralAppointStageChooseGeneralView extends UIView {
  _preGeneralAvatar = prefabRef();

  private _baseNode = ref(Node, 'container');
  private _body = ref(ScrollView, 'container/body');
  private _nobody = ref(Node, 'container/nobody');

  private _type!: GeneralPosTypeEnum;
  private _pos = -1;
  private _generals: GeneralRow[] = [];
  private _currentGeneral: GeneralRow | null = null;

  override init(
    type: GeneralPosTypeEnum,
    pos: number,
    stage: Answers['S_2_C_GENERAL_EXTRA_APPOINTMENT_STAGE_ENTRY'],
  ): void {
    this._type = type;
    this._pos = pos;
    // Both the models at the top and the holders of posts are taken; a free post adds only a 0 to
    // this list.
    const busy = [...stage.base_general_cell, ...stage.inherit_cell].map((one) => one.general_id);
    const free = [...Account.get().role.general.generalList.keys()].filter(
      (id) => !busy.includes(id),
    );
    // The highest qualityType comes first; equal ones keep the order of getGeneralByPointType.
    this._generals = StaticData.instance.general
      .getGeneralByPointType(type, free)
      .sort((one, other) => other.qualityType - one.qualityType);
    this._nobody.active = this._generals.length === 0;
  }

  override onLoad(): void {
    super.onLoad();
    this._baseNode.find('confirm')?.on('touch-end', this._onConfirm, this);
  }

  override onEnable(): void {
    super.onEnable();
    const { content } = this._body;
    // The copy keeps the loop whole even if destroy takes nodes out of the children.
    for (const avatar of [...(content?.children ?? [])]) {
      avatar.destroy();
    }
    for (const row of this._generals) {
      const avatar = instantiate(this._preGeneralAvatar);
      avatar.getComponent(GeneralAppointStageChooseGeneralAvatarView)?.init(row, this);
      content?.addChild(avatar);
    }
  }

  setCurrentGeneral(row: GeneralRow): void {
    this._currentGeneral = row;
  }

  private _onConfirm(event: PointerInput): void {
    event.stopPropagation();
    const general = this._currentGeneral;
    // Without a choice nothing is sent, and the view just closes.
    if (general) {
      const { _pos: pos, _type: type } = this;
      ask(
        Protocol.C_2_S_GENERAL_EXTRA_APPOINTMENT_STAGE_UP,
        { pos, type, general_id: general.ident },
        Protocol.S_2_C_GENERAL_EXTRA_APPOINTMENT_STAGE_UP,
      );
    }
    this.disposeSelf();
  }
}
