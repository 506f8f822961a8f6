import { limits } from '@/config/settings';
import { isName } from '@/rules/names';
import { StaticData } from '@/static_data/StaticData';
import { StringUtil } from './StringUtil';

/** Fault of a name that a player has typed, as the key of a text; empty for none. */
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
