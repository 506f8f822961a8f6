/*
 * Shows the chosen general's figure, name, level and four values, or a notice when nobody is
 * chosen. `init` stores the general and draws him, and also asks the server for the parts of his
 * extra attributes. The event listener from `onLoad` counts the power again once new parts are
 * announced for the same general.
 */
import { GeneralFigure } from '@/core/common/GeneralFigure';
import { UIItem } from '@/core/common/UIItem';
import { EventEnum } from '@/core/enum/EventEnum';
import { Label, Node, ref } from '@/engine';
import { CountUp } from '@/modules/general/com/CountUp';
import { Protocol } from '@/network/protocol/Protocol';
import type { GeneralData } from '@/static_data/GeneralData';
import { QUALITY_INK } from '@/theme';
import { levelText } from '@/utils/levelText';

/** Selected general with the values that count in a duel. */
export class ArenaSelectedGeneralInfoView extends UIItem {
  private _figure = ref(GeneralFigure, 'figure');
  private _facts = ref(Node, 'facts');
  private _nobody = ref(Node, 'nobody');
  private _name = ref(Label, 'facts/name');
  private _level = ref(Label, 'facts/level');
  private _power = ref(CountUp, 'facts/power');
  private _leader = ref(CountUp, 'facts/leader');
  private _attack = ref(CountUp, 'facts/attack');
  private _mental = ref(CountUp, 'facts/mental');

  private _general: GeneralData | undefined;

  override onLoad(): void {
    super.onLoad();
    this.on(EventEnum.GENERAL_ATTR_COMPOSITIONS, ({ general_id }) => {
      // Events about other generals are ignored, as is any event while nobody is chosen. This
      // matters when the choice changes before the answer to an earlier request has come.
      if (general_id === this._general?.id) {
        this._power.countTo(this._general.generalAttack);
      }
    });
  }

  override init(general: GeneralData | undefined): void {
    // Stored before anything is drawn, as the listener compares later events with it.
    this._general = general;
    this._figure.node.active = general !== undefined;
    this._facts.active = general !== undefined;
    this._nobody.active = general === undefined;
    if (general) {
      this._showFacts(general);
    }
  }

  private _showFacts(general: GeneralData): void {
    this._figure.show(general.generalIconFile);
    this._name.text = general.name;
    this._name.node.color = QUALITY_INK[general.quality_type];
    this._level.text = levelText(general.level);
    // The value known so far is shown at once; the event may correct it afterwards. Leader, attack
    // and mental are counted only here.
    this._power.countTo(general.generalAttack);
    // What he wears may have changed since the last answer.
    this.watch(Protocol.C_2_S_GENERAL_EXTRA_ATTR_COMPOSITIONS, { id: general.id });
    this._leader.countTo(general.totalLeader);
    this._attack.countTo(general.totalAttack);
    this._mental.countTo(general.totalMental);
  }
}
