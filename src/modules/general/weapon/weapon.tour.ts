/*
 * Names two stops: the weapon tab, and the skill description that a tap on skillBtn opens from it.
 */
import { tour } from '@test/tour/Stop';

export default tour(
  { tab: 'MOUDLE_GENERAL_PRIVATE_WEAPON' },
  { see: 'GENERAL_WEAPON_SKILL_DESC', from: 'MOUDLE_GENERAL_PRIVATE_WEAPON', tap: 'skillBtn' },
);
