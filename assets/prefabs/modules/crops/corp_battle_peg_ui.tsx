/*
 * An empty picture without a script, as large as corp_battle_member_ui.
 */
import { Pic } from '@/theme/Pic';

export default <Pic name="corp_battle_peg_ui" path="" size={[50, 128]} />;
