/*
 * Shows how far a child has come and what its next step is, and opens the view for that step. The
 * two tables turn the stage into a title and a hint, and their order matters to the search. The
 * child and the panel type given to updateInfo are kept, since onStepUp chooses its view by them.
 */
import { Account } from '@/cache/account/Account';
import type { ChildData } from '@/cache/child/ChildData';
import { VexaPath } from '@/config/VexaPath';
import { CHILD_PANEL_TYPE, CHILD_SECTION as Section } from '@/core/enum/ChildEnum';
import { SUPREMACY_FUNTION_TYPE } from '@/core/enum/SupremacyEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Label, ref, Sprite } from '@/engine';
import { showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';
import { inform } from '@/utils/inform';
import { SchoolStage } from '../SchoolStage';
import { ChildLock } from './ChildLock';

/** Titles of the panel, each for the stages up to one. */
const TITLES: readonly (readonly [last: Section, key: string])[] = [
  [Section.SIX, 'child.title.learn'],
  [Section.NINE, 'child.title.awake'],
  [Section.TWELVE, 'wifeandson.advance.text8'],
  [Section.FOURTEEN, 'child.desc.text2'],
];
/** Hints about the next step, each for the stages from one on. */
const HINTS: readonly (readonly [from: Section, picture: string])[] = [
  [Section.FOURTEEN, 'ui_d_3025'],
  [Section.TWELVE, 'ui_d_3029'],
  [Section.NINE, 'ui_d_3028'],
  [Section.SIX, 'ui_d_3027'],
];

/** Panel of a grown child with its progress and its next step. */
export class ChildInfoPanel extends SchoolStage {
  private _spr = ref(Sprite, 'bg/spr');
  private _title = ref(Label, 'bg/title');
  private _hintIcon = ref(Sprite, 'bg/hintIcon');
  private _stepUp = ref(Label, 'btnStepUp/label');
  private _lock = ref(ChildLock, 'lock');

  private _child: ChildData | null = null;
  /**
   * Set at each updateInfo, so a call without a type returns it to NONE.
   */
  private _panelType = CHILD_PANEL_TYPE.NONE;

  updateInfo(child: ChildData, panelType = CHILD_PANEL_TYPE.NONE): void {
    this._child = child;
    this._panelType = panelType;
    const { section } = child;
    // Takes the first upper limit that is not below the stage, so the table must ascend: THIRTEEN
    // passes TWELVE and gets the title of FOURTEEN.
    const title = TITLES.find(([last]) => section <= last);
    // Here the table must descend: THIRTEEN fails FOURTEEN and takes the hint of TWELVE. With SIX
    // in front, every later stage would get its hint.
    const hint = HINTS.find(([from]) => section >= from);
    const isDrilled = section === Section.THIRTEEN;
    this._title.text = getText(title?.[1] ?? '');
    this._stepUp.text = getText(isDrilled ? 'child.purple.text1' : 'wifeandson.advance');
    // Stages before SIX have no hint, so the icon is hidden.
    this._hintIcon.node.active = hint !== undefined;
    showAsyncImage(this._hintIcon, hint ? VexaPath.CHILD_UI + hint[1] : '');
    showAsyncImage(this._spr, `${VexaPath.CHILD_UI}ui_a_3057_1`);
    this._lock.show(child);
  }

  onStepUp(): void {
    const child = this._child;
    if (!child) {
      return;
    }
    const { supremacy } = Account.get().role;
    // This stage comes before the panel type. While the function is closed, the tap opens no other
    // view instead.
    if (child.section === Section.THIRTEEN) {
      if (supremacy.isFunctionOpen(SUPREMACY_FUNTION_TYPE.CHILD_INSGHT_PURPLE)) {
        UIManager.instance.open(ViewModule.CHILD_PURPLE_VIEW, child);
      }
    } else if (this._panelType === CHILD_PANEL_TYPE.AWAKE_PANEL) {
      UIManager.instance.open(ViewModule.CHILD_AWAKE_PANEL, child);
    } else {
      UIManager.instance.open(ViewModule.CHILD_STEP_UP_VIEW, child);
    }
  }

  onAchievements(): void {
    // True for an empty map and also when there is no child yet.
    if (!this._child?.accomplishMap.size) {
      inform('child.hint.noAchieve');
    } else {
      UIManager.instance.open(ViewModule.CHILD_ACHIEVEMENT_VIEW, this._child);
    }
  }
}
