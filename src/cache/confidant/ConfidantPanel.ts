import type {
  CONFIDANT_SHOW_TYPE,
  CONFIDANT_TALK_EVENT,
  CONFIDANT_PANEL_KEY as Key,
} from '@/core/enum/ConfidantEnum';
import type { ConfidantData } from '@/static_data/ConfidantData';

/** Person with the list or window that shows her. */
export interface ShownPerson {
  data: ConfidantData;
  type: CONFIDANT_SHOW_TYPE;
}

/** Panel that the open confidants' screen should show, with its data. */
export type ConfidantPanel =
  | { key: Key.BEAUTY_INFO; params: ShownPerson }
  | { key: Key.TALK_PANEL; params: { data: ConfidantData } }
  | { key: Key.HINT_PANEL; params: { str: string; type: CONFIDANT_TALK_EVENT } }
  | {
      key: Key.SEARCH_PANEL | Key.MARRY_PANEL | Key.PREGNANT_PANEL | Key.BORN_PANEL;
      params?: Record<never, never>;
    };
