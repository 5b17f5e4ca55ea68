import { useEffect, useRef, useState } from 'react';
import type { PaymentViewProps } from './payment_view';

interface Step {
  readonly url: string;
  readonly form?: FormData;
}

const bodyOf = (form: FormData) =>
  new URLSearchParams(
    [...form].flatMap(([name, value]) => (typeof value === 'string' ? [[name, value]] : [])),
  );

/**
 * Fetches each page itself, shows its HTML in a frame, and follows its links and forms. A frame that loaded the pages
 * itself could neither send headers nor report which URLs they open.
 */
export function PaymentView({ url, headers, label, mayLoad, onShown, onFailed }: PaymentViewProps) {
  const [page, setPage] = useState<{ readonly url: string; readonly text: string }>();
  const latest = useRef({ mayLoad, onFailed, headers });
  const [step, setStep] = useState<Step>({ url });
  const isInFlight = useRef(false);
  useEffect(() => {
    latest.current = { mayLoad, onFailed, headers };
  });

  useEffect(() => {
    const controller = new AbortController();
    const load = async () => {
      // Send the headers only to the website of the first page: they contain the customer's token.
      const isOurs = new URL(step.url).origin === new URL(url).origin;
      const response = await fetch(step.url, {
        ...(isOurs && { headers: latest.current.headers }),
        ...(step.form && { method: 'POST', body: bodyOf(step.form) }),
        credentials: 'omit',
        signal: controller.signal,
      });
      const text = await response.text();
      isInFlight.current = false;
      if (!latest.current.mayLoad(response.url)) return;
      if (response.ok) setPage({ url: response.url, text });
      else latest.current.onFailed(response.status);
    };
    load().catch(() => !controller.signal.aborted && latest.current.onFailed());
    return () => controller.abort();
  }, [url, step]);

  const lead = (event: Event, target: string | null, form?: FormData) => {
    event.preventDefault();
    // Ignore a double tap, which would send the same form twice.
    if (isInFlight.current) return;
    const next = new URL(target ?? '', page?.url).href;
    if (!latest.current.mayLoad(next)) return;
    isInFlight.current = true;
    setStep({ url: next, ...(form && { form }) });
  };
  return (
    <iframe
      title={label}
      srcDoc={page?.text ?? ''}
      sandbox="allow-same-origin allow-forms"
      onLoad={({ currentTarget }) => {
        if (page) onShown();
        const shown = currentTarget.contentDocument;
        shown?.addEventListener('submit', (event) => {
          const form = event.target as HTMLFormElement;
          lead(event, form.getAttribute('action'), new FormData(form, event.submitter));
        });
        shown?.addEventListener('click', (event) => {
          const link = (event.target as Element).closest('a');
          if (link) lead(event, link.getAttribute('href'));
        });
      }}
      style={{ flex: 1, width: '100%', height: '100%', border: 0 }}
    />
  );
}
