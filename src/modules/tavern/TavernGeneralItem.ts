import { UIItem } from '@/core/common/UIItem';
import type { EFFECT_TYPE } from '@/core/enum/TypeEnum';
import { Label, type Node, Picture, ref, withCommas } from '@/engine';
import { LESSONS } from '@/rules/tavern';
import type { GeneralData } from '@/static_data/GeneralData';
import { INK, KitSprite } from '@/theme';

const SUBJECTS = [...LESSONS.keys()];
/** A blank sets off those whose totals are wide. */
const BRACKETS = ['[+', '[+', ' [+', ' [+'];

type Choose = (node: Node, row: TavernGeneralItem) => void;

/** General of the player with his attributes, and the points that the tavern has added. */
export class TavernGeneralItem extends UIItem {
  private _bg = ref(KitSprite, '');
  private _quality = ref(KitSprite, 'face/quality');
  private _face = ref(Picture, 'face/icon');
  private _name = ref(Label, 'generalName');
  private _relife = ref(Label, 'relife');
  private _totals = ['leader', 'power', 'wit', 'solider'].map((name) => ref(Label, name));
  private _added = ['leaderAdd', 'powerAdd', 'witAdd', 'soliderAdd'].map((name) =>
    ref(Label, name),
  );

  private _generalData: GeneralData | null = null;
  private _onChoose: Choose | null = null;

  get generalData(): GeneralData | null {
    return this._generalData;
  }

  override onLoad(): void {
    super.onLoad();
    this.node.on('click', () => this._onChoose?.(this.node, this), this);
  }

  initData(general: GeneralData, onChoose: Choose | null = null): void {
    this._generalData = general;
    this._onChoose = onChoose ?? this._onChoose;
    this._quality.part = `ui/kit/cells/${general.quality_type}`;
    this._face.path = general.generalIconFile;
    this._name.text = general.name;
    this._relife.text = String(general.reincarnation_times);
    for (const type of SUBJECTS) {
      this.setValByType(type);
    }
  }

  /** Lights the attribute that points would raise. */
  light(subject: EFFECT_TYPE | null): void {
    for (const [index, type] of SUBJECTS.entries()) {
      this._totals[index].node.color = type === subject ? INK.gold : INK.sand;
    }
  }

  /** @param pending Points that are about to be given. */
  setValByType(type: EFFECT_TYPE, pending = 0): void {
    const general = this._generalData;
    const lesson = LESSONS.get(type);
    if (!general || !lesson) {
      return;
    }
    const { own, taught } = lesson;
    const index = SUBJECTS.indexOf(type);
    const added = general[taught] + pending;
    // The soldier limit already includes the tavern's points, the other attributes do not.
    const total = own === 'max_soldiers' ? general[own] + pending : general[own] + added;
    this._added[index].text = `${BRACKETS[index]}${withCommas(added)}]`;
    this._added[index].node.color = added > 0 ? INK.gain : INK.dim;
    this._totals[index].text = total;
  }

  showSel(isChosen: boolean): void {
    this._bg.part = isChosen ? 'ui/kit/listRowSelected' : 'ui/kit/listRow';
  }
}
