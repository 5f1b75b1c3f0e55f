import { useEffect, useRef, useState } from 'react';
import { ask, notify, type Notice, type Question } from './dialogs';
import { useDraft, type DraftChange } from './useDraft';
import { useUnsavedChangesGuard } from './useUnsavedChangesGuard';
import { useWrite, type WriteOptions } from './useWrite';

/** What keeps the typed values from being sent, if anything does: the first thing that a person has to mend. */
type Rule<Values> = (values: Values) => Notice | undefined;

type FormOptions<Values extends object, Body, Result> = Omit<WriteOptions<Body, Result>, 'name' | 'about' | 'sheet'> & {
  /** What the fields start from. One that nobody has touched follows it. */
  filled: Values;
  /** When that was read (`dataUpdatedAt`), for a form that stays after its save: what was sent lies over it until then. */
  readAt?: number;
  /** Whether something would be lost, where that isn't the same as `changed`: that a field was touched. */
  begun?: (values: Values, changed: boolean) => boolean;
  /** Told in a dialog before the question, and once more after it: lists and records go on meanwhile. */
  check?: Rule<Values>;
  /** Comes after the question; what it finds stands beside the button, as a refusal of the server does. */
  lateCheck?: Rule<Values>;
  /** Without one a press of the button sends at once. */
  question?: Question | ((values: Values) => Question);
  /** Made when the question is answered; also, for the name, while the values have problems. */
  body: (values: Values) => Body;
  /** Another write of the same values was sent from here. */
  sent?: boolean;
  /**
   * That of another form, for a second thing that can be done with the same values. The second form is told when the
   * first one is `sent`, and asks before the page is left; the first says `begun: () => false`.
   */
  draft?: Draft<Values>;
  /** As `useWrite` has it. A form that makes something new names the body. */
  name: WriteOptions<Body, Result>['name'] | ((body: Body) => WriteOptions<Body, Result>['name']);
  about: Words | ((values: Values) => Words);
};

type Words = WriteOptions<unknown, unknown>['about'];
type Draft<Values extends object> = ReturnType<typeof useDraft<Values>>;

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
  /** Sent from here: nothing typed from now on would reach the server, and the fields take nothing. */
  sent: boolean;
  error: unknown;
};

/**
 * A form from its first letter to the report: holds what is typed, guards it, checks it, asks, sends it once, and
 * keeps it when that fails. The fields are plain JSX in `SentFields`, the button mostly a `SubmitBar`.
 */
export function useForm<Values extends object, Body, Result = unknown>(options: FormOptions<Values, Body, Result>) {
  const { filled, begun, name, about, body } = options;
  // Taken apart, so that `change` stays the same while one types: a hundred lines are drawn anew where it doesn't.
  const ownDraft = useDraft(filled, options.readAt);
  const { draft = ownDraft } = options;
  const { values, changed, change: changeDraft, saved } = draft;
  const [problem, setProblem] = useState<Notice>();

  const write = useWrite<Body, Result>({
    ...options,
    name: typeof name === 'function' ? name(body(values)) : name,
    about: typeof about === 'function' ? about(values) : about,
    run: async (sent) => {
      const result = await options.run(sent);
      // A form that leads away shows what was sent until then.
      if (!options.finish) saved();
      return result;
    },
  });
  const sent = write.sent || Boolean(options.sent);
  useUnsavedChangesGuard((begun ? begun(values, changed) : changed) && !sent);

  // The press finds here how things stand, and so stays the same while one types: its buttons aren't drawn anew.
  const now = { options, values, start: write.start, busy: write.running || sent };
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

    const { options, start } = latest.current;
    const overtaken = options.check?.(values);
    if (overtaken) return notify(overtaken);
    const late = options.lateCheck?.(values);
    if (late) return setProblem(late);
    start(options.body(values));
  };
  // A dialog takes a moment to come up, and a second fast tap would open another one.
  const asking = useRef(false);
  const submit = () => {
    if (asking.current || latest.current.busy) return;
    asking.current = true;
    void checkAndSend().finally(() => {
      asking.current = false;
    });
  };

  const change = (next: DraftChange<Values>) => {
    if (!sent) changeDraft(next);
  };
  return {
    values,
    /** Taken out of the form first (`const { change } = form`), a function for many lines stays the same as well. */
    change,
    draft,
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
    submit,
    running: write.running,
    sent,
    unansweredAt: write.unansweredAt,
    error: problem ? new Error([problem.title, problem.message].filter(Boolean).join('\n')) : write.error,
  };
}
