/** "The latest wins": an answer counts only while no later ticket has been drawn. */
export function createTickets() {
  let latest = 0;
  return {
    draw() {
      latest += 1;
      const own = latest;
      return { isLatest: () => own === latest };
    },
  };
}
