import { createContext, useContext, useEffect, useMemo, useRef, useState } from 'react';
import type { ReactNode, RefObject } from 'react';
import type { TextInputInstance } from 'react-native';
import { FormElement } from './form_element';

/** Lets a field take the focus: `node.current?.focus()`. */
export type FocusNode = RefObject<TextInputInstance | null>;

export const useFocusNode = (): FocusNode => useRef<TextInputInstance>(null);

interface FieldCheck {
  readonly isValid: boolean;
  /** Where the customer has to type next. */
  readonly focus?: FocusNode | undefined;
}

type Check = () => FieldCheck;

/** The fields of a form, in the order in which they appeared. */
export class FormFields {
  private readonly checks = new Set<Check>();

  add(check: Check): () => void {
    this.checks.add(check);
    return () => void this.checks.delete(check);
  }

  /** Every field shows whether it is valid; the first that asks for the focus gets it. */
  validate(): boolean {
    const results = [...this.checks].map((check) => check());
    results.find(({ focus }) => focus)?.focus?.current?.focus();
    return results.every(({ isValid }) => isValid);
  }
}

interface FormContextValue {
  readonly fields: FormFields;
  readonly autoValidate: boolean;
  readonly onSubmit: (() => void) | undefined;
}

const FormContext = createContext<FormContextValue | undefined>(undefined);

export const useForm = (): FormFields => useState(() => new FormFields())[0];

/**
 * Holds fields that are checked together, by `form.validate()`. With `autoValidate` each field is also
 * checked whenever its text changes. `onSubmit` runs when the customer finishes the last field.
 */
export function Form({
  form,
  autoValidate = false,
  onSubmit,
  children,
}: {
  form: FormFields;
  autoValidate?: boolean;
  onSubmit?: () => void;
  children: ReactNode;
}) {
  const value = useMemo(
    () => ({ fields: form, autoValidate, onSubmit }),
    [form, autoValidate, onSubmit],
  );
  return (
    <FormContext value={value}>
      <FormElement>{children}</FormElement>
    </FormContext>
  );
}

export const useSubmitForm = () => useContext(FormContext)?.onSubmit;

/** Makes a field part of the form around it. */
export function useFormField(value: string, check: Check): void {
  const form = useContext(FormContext);
  const latest = useRef(check);
  useEffect(() => {
    latest.current = check;
  });
  const fields = form?.fields;
  useEffect(() => fields?.add(() => latest.current()), [fields]);

  const autoValidate = form?.autoValidate ?? false;
  const checked = useRef(value);
  useEffect(() => {
    if (checked.current === value) return;
    checked.current = value;
    if (autoValidate) latest.current();
  }, [autoValidate, value]);
}

/** The message of the last check. It leaves as soon as the customer changes what it was about. */
export function useFieldError(value: string) {
  const [found, setFound] = useState<{ error: string | undefined; value: string }>();
  const setError = (error: string | undefined) => setFound({ error, value });
  return [found?.value === value ? found.error : undefined, setError] as const;
}
