import type {
  CONFIDANT_SHOW_TYPE,
  CONFIDANT_TALK_EVENT,
  CONFIDANT_PANEL_KEY as Key,
} from '@/core/enum/ConfidantEnum';
import type { ConfidantData } from '@/static_data/ConfidantData';

/** Somebody, and the list or window in which she is shown. */
export interface ShownPerson {
  data: ConfidantData;
  type: CONFIDANT_SHOW_TYPE;
}

/** A panel that the open screen of the confidants is to show, with what it needs. */
export type ConfidantPanel =
  | { key: Key.BEAUTY_INFO; params: ShownPerson }
  | { key: Key.TALK_PANEL; params: { data: ConfidantData } }
  | { key: Key.HINT_PANEL; params: { str: string; type: CONFIDANT_TALK_EVENT } }
  | {
      key: Key.SEARCH_PANEL | Key.MARRY_PANEL | Key.PREGNANT_PANEL | Key.BORN_PANEL;
      params?: Record<never, never>;
    };
