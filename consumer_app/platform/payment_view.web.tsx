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
export function PaymentView({
  url,
  headers,
  label,
  mayLoad,
  onLoadEnd,
  onFailed,
}: PaymentViewProps) {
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
      const isFirstWebsite = new URL(step.url).origin === new URL(url).origin;
      const response = await fetch(step.url, {
        ...(isFirstWebsite && { headers: latest.current.headers }),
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

  const navigate = (event: Event, target: string | null, form?: FormData) => {
    event.preventDefault();
    // Ignore a double tap, which would send the same form twice.
    if (isInFlight.current) return;
    const targetUrl = new URL(target ?? '', page?.url).href;
    if (!latest.current.mayLoad(targetUrl)) return;
    isInFlight.current = true;
    setStep({ url: targetUrl, ...(form && { form }) });
  };
  return (
    <iframe
      title={label}
      srcDoc={page?.text ?? ''}
      sandbox="allow-same-origin allow-forms"
      onLoad={({ currentTarget }) => {
        if (page) onLoadEnd();
        const frameDocument = currentTarget.contentDocument;
        frameDocument?.addEventListener('submit', (event) => {
          const form = event.target as HTMLFormElement;
          navigate(event, form.getAttribute('action'), new FormData(form, event.submitter));
        });
        frameDocument?.addEventListener('click', (event) => {
          const link = (event.target as Element).closest('a');
          if (link) navigate(event, link.getAttribute('href'));
        });
      }}
      style={{ flex: 1, width: '100%', height: '100%', border: 0 }}
    />
  );
}
