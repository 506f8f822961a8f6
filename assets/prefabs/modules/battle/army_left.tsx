/*
 * The left side's army, its back turned towards negative x.
 */
import { ArmyNodes } from '@/modules/battle/ArmyNodes';

export default <ArmyNodes name="army_left" back={-1} />;
