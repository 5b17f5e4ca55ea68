import { createRef, useState } from 'react';
import { Keyboard } from 'react-native';
import type { TextInputInstance } from 'react-native';

type Nothing = Readonly<Record<never, never>>;
type Texts = Readonly<Record<string, string>>;
type Choices = Readonly<Record<string, string | number | undefined>>;

/** Returns the error message for an invalid value. `all` contains the values of all fields, to compare them. */
type Rule<V, All> = (value: V, all: All) => string | undefined;
type Rules<All> = { readonly [K in keyof All]?: Rule<All[K], All> | undefined };

interface FormOptions<T extends Texts, C extends Choices> {
  /** The initial values of the text fields. The keyboard's "Next" key focuses the fields in this order. */
  readonly texts?: T;
  /** The initial values of the drop-down lists. */
  readonly choices?: C;
  /** The rules that find invalid values. Fields without a rule are optional. */
  readonly rules?: Rules<NoInfer<T & C>>;
  /**
   * If true, `submit` does nothing. Set while the previous submit is in flight: the keyboard's return key could submit
   * the form again.
   */
  readonly isBusy?: boolean | undefined;
  /** Called with all values when the customer submits a valid form. */
  readonly onSubmit: (values: NoInfer<T & C>) => void;
}

export const required = (message: string) => (value: string | number | undefined) =>
  value === undefined || value === '' ? message : undefined;

/**
 * Props for a text field whose return key closes the keyboard, because the keyboard could cover the content below the
 * field.
 */
export const closeKeyboardOnReturn = {
  returnKeyType: 'done',
  submitBehavior: 'blurAndSubmit',
  onSubmitEditing: () => Keyboard.dismiss(),
} as const;

/**
 * Manages the values, errors and focus of a form. Spread `form.text('name')` into each text field and
 * `form.choice('country')` into each drop-down list, and call `form.submit` when the button is pressed. Errors appear
 * after the first submit. From then on, they are updated while the customer types.
 */
export function useForm<T extends Texts = Nothing, C extends Choices = Nothing>({
  texts,
  choices,
  rules = {},
  isBusy = false,
  onSubmit,
}: FormOptions<T, C>) {
  type All = T & C;
  const [values, setValues] = useState({ ...texts, ...choices } as All);
  const [isSubmitted, setIsSubmitted] = useState(false);
  const [textFieldNames] = useState(() => Object.keys(texts ?? {}));
  const [inputRefs] = useState(
    () => new Map(textFieldNames.map((name) => [name, createRef<TextInputInstance>()])),
  );
  const focus = (name: string | undefined) => inputRefs.get(name ?? '')?.current?.focus();
  const errorOf = <K extends keyof All>(name: K) => rules[name]?.(values[name], values);
  const canStayEmpty = (name: keyof T) => rules[name]?.('' as All[keyof T], values) === undefined;
  const setValue = <K extends keyof All>(name: K, value: All[K]) =>
    setValues((latest) => ({ ...latest, [name]: value }));

  const submit = () => {
    if (isBusy) return;
    const invalidFields = Object.keys(values).filter((name) => errorOf(name) !== undefined);
    setIsSubmitted(true);
    if (invalidFields.length === 0) onSubmit(values);
    else focus(textFieldNames.find((name) => invalidFields.includes(name)));
  };

  return {
    values,
    submit,
    /**
     * Sets several values at once, for example to restore what the customer typed before Android terminated the app.
     */
    fill: (previous: Partial<All>) => setValues((latest) => ({ ...latest, ...previous })),

    text<K extends keyof T & string>(name: K) {
      const isLast = name === textFieldNames.at(-1);
      const error = isSubmitted ? errorOf(name) : undefined;
      return {
        ref: inputRefs.get(name),
        value: values[name],
        onChangeText: (text: string) => setValue(name, text as All[K]),
        error,
        /**
         * True if the value is valid. `undefined` until the first submit, and for optional fields, because a tick
         * beside an empty field would be meaningless.
         */
        isValid: isSubmitted && !canStayEmpty(name) ? error === undefined : undefined,
        returnKeyType: isLast ? ('done' as const) : ('next' as const),
        submitBehavior: isLast ? ('blurAndSubmit' as const) : ('submit' as const),
        // The "Next" key skips fields that aren't mounted.
        onSubmitEditing: () =>
          isLast
            ? submit()
            : focus(
                textFieldNames
                  .slice(textFieldNames.indexOf(name) + 1)
                  .find((next) => inputRefs.get(next)?.current),
              ),
      };
    },

    choice: <K extends keyof C>(name: K) => ({
      value: values[name],
      onChanged: (value: C[K]) => setValue(name, value as All[K]),
      error: isSubmitted ? errorOf(name) : undefined,
    }),
  };
}
