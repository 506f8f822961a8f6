import type { CHILD_PANEL_TYPE, CHILD_SKILL_PANEL_TYPE } from '@/core/enum/ChildEnum';
import type { ConfidantData } from '@/static_data/ConfidantData';
import type { ChildData } from './ChildData';

/** Panels that belong to no child. */
type Others = CHILD_PANEL_TYPE.NONE | CHILD_PANEL_TYPE.CHILD_BORN | CHILD_PANEL_TYPE.TALK_PANEL;

/** Panel that the school is asked to show. */
export type SchoolPanel =
  | { type: CHILD_PANEL_TYPE.NONE | CHILD_PANEL_TYPE.CHILD_BORN }
  | { type: CHILD_PANEL_TYPE.TALK_PANEL; data: ConfidantData }
  /** Closes a dialogue. */
  | { type: CHILD_PANEL_TYPE.TALK_PANEL; isShow: false }
  | {
      type: Exclude<CHILD_PANEL_TYPE, Others>;
      data: ChildData;
      panelType?: CHILD_SKILL_PANEL_TYPE;
    };
