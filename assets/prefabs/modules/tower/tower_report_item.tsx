/*
 * Builds a single left-aligned rich text, without any wording of its own.
 */
import { Rich } from '@/theme';

export default <Rich name="tower_report_item" align="left" lineHeight={31} x={-146} />;
