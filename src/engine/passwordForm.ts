import { screen } from './Screen';

/** A form of the page for a name and its password: browsers offer to keep both when they see them together. */
interface PasswordForm {
  readonly form: HTMLFormElement;
  readonly name: HTMLInputElement;
}

let opened: PasswordForm | undefined;

/**
 * Puts a field for a password into the form, where it stays for as long as the game shows it. Browsers take a field that
 * goes earlier for a sent one, and would keep the password without its name.
 */
export function addToPasswordForm(field: HTMLInputElement): void {
  opened ??= openForm();
  field.name = 'password';
  opened.form.append(field);
}

/** Tells the browser whose password has been typed, when the player signs in with it. */
export function sendPasswordForm(name: string): void {
  if (opened) {
    opened.name.value = name;
    // Old phones have no such method.
    opened.form.requestSubmit?.();
  }
}

function openForm(): PasswordForm {
  const form = document.createElement('form');
  form.style.display = 'contents';
  form.addEventListener('submit', (event) => event.preventDefault());
  const name = document.createElement('input');
  Object.assign(name, { name: 'username', autocomplete: 'username', hidden: true });
  form.append(name);
  screen.canvas?.parentElement?.append(form);
  return { form, name };
}
