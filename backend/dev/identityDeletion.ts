/** Deletes accounts of the identity emulator, which obeys whoever calls himself its owner. */
export const identityDeletion = (port: number, project: string) => async (localId: string) => {
  const service = `http://127.0.0.1:${port}/identitytoolkit.googleapis.com`;
  const answer = await fetch(`${service}/v1/projects/${project}/accounts:delete`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json', Authorization: 'Bearer owner' },
    body: JSON.stringify({ localId }),
  });
  if (!answer.ok) throw new Error(`The identity emulator answered ${answer.status}`);
};
