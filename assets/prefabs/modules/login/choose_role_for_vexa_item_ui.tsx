/*
 * Builds a role card with two values and puts ChooseRoleForVexaItemView on it.
 */
import { ChooseRoleForVexaItemView } from '@/modules/login/ChooseRoleForVexaItemView';
import { RoleCard } from '@/modules/login/RoleCard';

export default (
  <RoleCard name="choose_role_for_vexa_item_ui" values={['level', 'vip']}>
    <ChooseRoleForVexaItemView />
  </RoleCard>
);
