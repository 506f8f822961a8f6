/*
 * Wraps HeroHead as a prefab root; the node name is set here.
 */
import { HeroHead } from '@/modules/competition/HeroHead';

export default <HeroHead name="hero_show_item" />;
