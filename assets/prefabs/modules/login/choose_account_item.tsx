/*
 * Builds a role card with four values and puts ChooseAccountRoleView on it.
 */
import { ChooseAccountRoleView } from '@/modules/login/ChooseAccountRoleView';
import { RoleCard } from '@/modules/login/RoleCard';

export default (
  <RoleCard name="choose_account_item" values={['level', 'soul', 'vip', 'gold']}>
    <ChooseAccountRoleView />
  </RoleCard>
);
