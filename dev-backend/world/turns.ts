/** A place in the queue of a counter, taken from a phone. */
export type Turn = { device: string; storeId: string; counter: string; number: number };

const COUNTERS = {
  CAR: { letter: "C", es: "Carnicería", ca: "Carnisseria", secondsEach: 90 },
  CHA: { letter: "H", es: "Charcutería", ca: "Xarcuteria", secondsEach: 70 },
  PES: { letter: "P", es: "Pescadería", ca: "Peixateria", secondsEach: 110 },
} as const;
export type Counter = keyof typeof COUNTERS;

export const counterOf = (id: string) => COUNTERS[id as Counter];

/** How many people wait at a counter when nobody has taken a turn with a phone. */
const USUALLY_WAITING = 4;
const LAST_NUMBER = 99;

/** The queues of all stores. The number that a counter calls is calculated from the time, without a timer. */
export function createTurns() {
  const startedAt = Date.now();
  let turns: Turn[] = [];

  /** How many have been called since the start. The printed numbers begin again after 99. */
  const called = (counter: string) => 12 + Math.floor((Date.now() - startedAt) / 1000 / counterOf(counter).secondsEach);
  const waiting = (storeId: string, counter: string) =>
    turns
      .filter((turn) => turn.storeId === storeId && turn.counter === counter)
      .reduce((last, { number }) => Math.max(last, number), called(counter) + USUALLY_WAITING) - called(counter);
  const nameOf = (counter: string, number: number) =>
    `${counterOf(counter).letter}${String(((number - 1) % LAST_NUMBER) + 1).padStart(2, "0")}`;
  /** Forgets the turns that are over. */
  const current = () => {
    turns = turns.filter(({ counter, number }) => number >= called(counter));
    return turns;
  };

  return {
    waiting,
    of: (device: string) =>
      current()
        .filter((turn) => turn.device === device)
        .map((turn) => ({
          ...turn,
          name: nameOf(turn.counter, turn.number),
          calledName: nameOf(turn.counter, called(turn.counter)),
        })),
    /**
     * Takes the next turn of the queue. Returns how many people are waiting before it. A device has only one turn at
     * each counter.
     */
    take(device: string, storeId: string, counter: string) {
      const held = current().find(
        (turn) => turn.device === device && turn.storeId === storeId && turn.counter === counter,
      );
      if (held) return held.number - called(counter);
      const before = waiting(storeId, counter);
      turns.push({ device, storeId, counter, number: called(counter) + before + 1 });
      return before;
    },
    /** Gives a turn back, unless it is being served. */
    cancel(device: string, name: string) {
      const turn = this.of(device).find((own) => own.name === name);
      if (!turn || turn.name === turn.calledName) return false;
      turns = turns.filter(
        ({ device, counter, number }) => device !== turn.device || counter !== turn.counter || number !== turn.number,
      );
      return true;
    },
  };
}
