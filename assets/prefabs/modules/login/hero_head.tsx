/*
 * Builds a hero's head whose picture has no path until code sets one.
 */
import { Picture } from '@/engine';
import { HeroHead } from '@/modules/login/HeroHead';
import { NewRoleHeroHead } from '@/modules/login/NewRoleHeroHead';

export default (
  <HeroHead name="hero_head">
    <NewRoleHeroHead />
    <node name="bg" size={[100, 100]}>
      <Picture sizing="custom" />
    </node>
  </HeroHead>
);
