import { useEffect, useRef, useState } from 'react';
import { withinSession } from '@/frame/session';
import { joinedTexts } from '@/frame/values';
import { ask, notify, type Notice, type Question } from './dialogs';
import { useDraft, type DraftChange } from './useDraft';
import { useUnsavedChangesGuard } from './useUnsavedChangesGuard';
import { useWrite, type WriteOptions } from './useWrite';

/** Checks the values before they are sent, and returns the first thing that the person has to correct. */
type Rule<Values> = (values: Values) => Notice | undefined;

type SubmitOptions<Values extends object, Body, Result> = Omit<
  WriteOptions<Body, Result>,
  'name' | 'about' | 'sheet'
> & {
  /** Runs before the question and again after it, as records change meanwhile. Its finding shows in a dialog. */
  check?: Rule<Values>;
  /** Runs after the question. Its finding shows beside the button, as a refusal of the server does. */
  lateCheck?: Rule<Values>;
  /** Without one a press of the button sends at once. */
  question?: Question | ((values: Values) => Question);
  /**
   * Runs when the question is answered, and again with the `latest` record. Where `name` takes the body, also at each
   * render, whatever the values are.
   */
  body: (values: Values, latest?: Values) => Body;
  /**
   * Reads the record again right before it is sent, for a server that takes the whole of it: fields that nobody has
   * touched here go out as the server has them by then, so a colleague's change stays. Where this returns nothing, or
   * `check` refuses the result, the whole form goes out as it stands.
   */
  latest?: () => Promise<Values | null>;
  /** The mutation key, as in `useWrite`. A form that creates something makes it from the body. */
  name: WriteOptions<Body, Result>['name'] | ((body: Body) => WriteOptions<Body, Result>['name']);
  about: Words | ((values: Values) => Words);
};

type Words = WriteOptions<unknown, unknown>['about'];

type FormOptions<Values extends object, Body, Result> = SubmitOptions<Values, Body, Result> & {
  /** The values that the fields start from. Untouched fields follow them when they change. */
  filled: Values;
  /** When `filled` was read (`dataUpdatedAt`). A form that stays open shows what was sent until a later read. */
  readAt?: number;
  /** Whether leaving would lose something, where that isn't the same as `changed` (a field was touched). */
  begun?: (values: Values, changed: boolean) => boolean;
};

/** The fields that hold a text, or will once somebody types one. */
export type TextName<Values> = {
  [Name in keyof Values]-?: Values[Name] extends string | undefined ? Name : never;
}[keyof Values];

/** What a field with options needs of its form. */
export type Choice<Value> = { value: Value; onChange: (choice: NonNullable<Value> | null) => void };

export type Form = {
  /** Checks, asks and sends. */
  submit: () => void;
  /** The button is busy: the write runs or waits, also when it was started before this form was opened. */
  running: boolean;
  /** The server hasn't answered yet. */
  sending: boolean;
  /** Sent from here: the fields are locked, since nothing typed from now on would reach the server. */
  sent: boolean;
  error: unknown;
};

/**
 * A form from its first letter to the report: holds what is typed, guards it, checks it, asks, sends it once, and
 * keeps it when that fails. The fields are plain JSX in `SentFields`, the button mostly a `SubmitBar`.
 */
export function useForm<Values extends object, Body, Result = unknown>(options: FormOptions<Values, Body, Result>) {
  const { filled, readAt, begun } = options;
  const draft = useDraft(filled, readAt);
  // Destructured, so that `change` stays the same while one types: otherwise each letter renders all lines.
  const { values, changed, change: changeDraft } = draft;
  const submit = useSubmit(draft, options);
  const { sent } = submit;
  useUnsavedChangesGuard((begun ? begun(values, changed) : changed) && !sent);

  const change = (next: DraftChange<Values>) => {
    if (!sent) changeDraft(next);
  };
  return {
    ...submit,
    values,
    /** Destructure it (`const { change } = form`) before a callback uses it, or that changes with each letter. */
    change,
    /** The props of a text field. */
    field: (name: TextName<Values>) => ({
      value: (values[name] ?? '') as string,
      onChangeText: (text: string) => change({ [name]: text } as Partial<Values>),
    }),
    /** The props of a field with options. */
    choice: <Name extends keyof Values>(name: Name): Choice<Values[Name]> => ({
      value: values[name],
      onChange: (choice) => change({ [name]: choice ?? undefined } as Partial<Values>),
    }),
  };
}

/** The second half of `useForm`, for a page on which several buttons send the same draft. */
export function useSubmit<Values extends object, Body, Result = unknown>(
  { values, over, markSaved }: Pick<ReturnType<typeof useDraft<Values>>, 'values' | 'over' | 'markSaved'>,
  options: SubmitOptions<Values, Body, Result>,
) {
  const { name, about, body } = options;
  const [problem, setProblem] = useState<Notice>();

  const write = useWrite<Body, Result>({
    ...options,
    name: typeof name === 'function' ? name(body(values)) : name,
    about: typeof about === 'function' ? about(values) : about,
    run: async (sent) => {
      const latest = options.latest && (await withinSession(options.latest()));
      const merged = latest && over(latest);
      const result = await options.run(merged && !options.check?.(merged) ? body(merged, latest) : sent);
      // A form that leads away keeps showing what was sent.
      if (!options.finish) markSaved();
      return result;
    },
  });

  // `submit` reads the latest values here, and so stays the same while one types: its buttons don't render again.
  const now = { options, values, write };
  const latest = useRef(now);
  useEffect(() => {
    latest.current = now;
  });
  const checkAndSend = async () => {
    setProblem(undefined);
    const {
      options: { check, question },
      values,
    } = latest.current;
    const early = check?.(values);
    if (early) return notify(early);
    if (question && !(await ask(typeof question === 'function' ? question(values) : question))) return;

    const { options, write } = latest.current;
    const overtaken = options.check?.(values);
    if (overtaken) return notify(overtaken);
    const late = options.lateCheck?.(values);
    if (late) return setProblem(late);
    write.start(options.body(values));
  };
  // A dialog takes a moment to come up, and a second fast tap would open another one.
  const asking = useRef(false);
  const submit = () => {
    if (asking.current || latest.current.write.running) return;
    asking.current = true;
    void checkAndSend().finally(() => {
      asking.current = false;
    });
  };

  return {
    submit,
    running: write.running,
    sending: write.sending,
    sent: write.sent,
    unansweredAt: write.unansweredAt,
    error: problem ? new Error(joinedTexts('\n', problem.title, problem.message)) : write.error,
  };
}
