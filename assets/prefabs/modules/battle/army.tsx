/*
 * The right side's army, its back turned towards positive x.
 */
import { ArmyNodes } from '@/modules/battle/ArmyNodes';

export default <ArmyNodes name="army" back={1} />;
