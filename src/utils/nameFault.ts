import { limits } from '@/config/settings';
import { isName } from '@/rules/names';
import { StaticData } from '@/static_data/StaticData';
import { StringUtil } from './StringUtil';

/** What is wrong with a name that a player has chosen for himself, as the key of a text; empty when nothing is. */
export function nameFault(name: string): string {
  if (!name) {
    return 'createAccount.empty';
  }
  if (!isName(name)) {
    return 'createAccount.forbidden';
  }
  if (StringUtil.stringUTFLen(name) > limits.MAX_ACCOUNT_NAME_LEN) {
    return 'createAccount.long';
  }
  return StaticData.instance.checkSensitiveWord(name).flag ? 'createAccount.forbidden' : '';
}
