/*
 * Lists stops of a tour through this module's screens, reached by taps or opened directly with
 * arguments.
 */
import { tour } from '@test/tour/Stop';

/** 关羽 */
const GENERAL = 'svGeneralList/view/content/502';

/**
 * The role on tour must own general 502, on whom the taps and getGeneralById rely.
 */
export default tour(
  { see: 'GENERAL_SOLDIER_RESET_VIEW', from: 'MOUDLE_GENERAL_GENERAL', tap: [GENERAL, 'resetBtn'] },
  { see: 'GENERAL_SKIN_LIST_VIEW', from: 'MOUDLE_GENERAL_GENERAL', tap: [GENERAL, 'skinBtn'] },
  { see: 'GENERAL_INTENSIFY_VIEW', with: ({ general }) => [general.getGeneralById(502)!] },
  {
    see: 'GENERAL_SOLDIRES_LOCK_VIEW',
    with: [{ general_id: 502, current_soldiers: 90, max_soldiers: 100 }],
  },
  {
    see: 'GENERAL_GET_SKIN_VIEW',
    with: (_role, { StaticData }) => [StaticData.instance.soldier.json[901]],
  },
);
