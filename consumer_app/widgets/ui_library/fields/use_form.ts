import { createRef, useState } from 'react';
import { Keyboard } from 'react-native';
import type { TextInputInstance } from 'react-native';

type Nothing = Readonly<Record<never, never>>;
type Texts = Readonly<Record<string, string>>;
type Choices = Readonly<Record<string, string | number | undefined>>;

/** What is wrong with a value, as the customer reads it. The other values help to judge it. */
type Rule<V, All> = (value: V, all: All) => string | undefined;
type Rules<All> = { readonly [K in keyof All]?: Rule<All[K], All> | undefined };

interface FormOptions<T extends Texts, C extends Choices> {
  /** What the text fields hold at first, in the order in which the keyboard's "Next" leads through them. */
  readonly texts?: T;
  /** What is chosen from lists at first. */
  readonly choices?: C;
  /** A field without a rule is optional. */
  readonly rules?: Rules<NoInfer<T & C>>;
  /** True ignores submits, also by the keyboard's return key. Set while the previous one is in flight. */
  readonly isBusy?: boolean | undefined;
  /** Runs with all values once they pass. */
  readonly onSubmit: (values: NoInfer<T & C>) => void;
}

export const required = (message: string) => (value: string | number | undefined) =>
  value === undefined || value === '' ? message : undefined;

/** For a text field with something below it that the keyboard would hide: its return key closes the keyboard. */
export const endOfTyping = {
  returnKeyType: 'done',
  submitBehavior: 'blurAndSubmit',
  onSubmitEditing: () => Keyboard.dismiss(),
} as const;

/**
 * A form: what its fields hold, what is wrong with them, and where the focus goes. Give each text field
 * `{...form.text('name')}`, each list `{...form.choice('country')}`, and the button `form.submit`. Nothing is wrong
 * before the first try; from then on each field says what is, until it is mended.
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
  const [isChecked, setIsChecked] = useState(false);
  const [order] = useState(() => Object.keys(texts ?? {}));
  const [inputs] = useState(
    () => new Map(order.map((name) => [name, createRef<TextInputInstance>()])),
  );
  const focus = (name: string | undefined) => inputs.get(name ?? '')?.current?.focus();
  const errorOf = <K extends keyof All>(name: K) => rules[name]?.(values[name], values);
  const canStayEmpty = (name: keyof T) => rules[name]?.('' as All[keyof T], values) === undefined;
  const set = <K extends keyof All>(name: K, value: All[K]) =>
    setValues((latest) => ({ ...latest, [name]: value }));

  const submit = () => {
    if (isBusy) return;
    const wrong = Object.keys(values).filter((name) => errorOf(name) !== undefined);
    setIsChecked(true);
    if (wrong.length === 0) onSubmit(values);
    else focus(order.find((name) => wrong.includes(name)));
  };

  return {
    values,
    submit,
    /** Puts back what was typed before. */
    fill: (former: Partial<All>) => setValues((latest) => ({ ...latest, ...former })),

    text<K extends keyof T & string>(name: K) {
      const isLast = name === order.at(-1);
      const error = isChecked ? errorOf(name) : undefined;
      return {
        ref: inputs.get(name),
        value: values[name],
        onChangeText: (text: string) => set(name, text as All[K]),
        error,
        /** Known once the form has been checked. A tick beside an empty field would tell nobody anything. */
        isRight: isChecked && !canStayEmpty(name) ? error === undefined : undefined,
        returnKeyType: isLast ? ('done' as const) : ('next' as const),
        submitBehavior: isLast ? ('blurAndSubmit' as const) : ('submit' as const),
        // A field in between can be out of sight.
        onSubmitEditing: () =>
          isLast
            ? submit()
            : focus(order.slice(order.indexOf(name) + 1).find((next) => inputs.get(next)?.current)),
      };
    },

    choice: <K extends keyof C>(name: K) => ({
      value: values[name],
      onChanged: (value: C[K]) => set(name, value as All[K]),
      error: isChecked ? errorOf(name) : undefined,
    }),
  };
}
