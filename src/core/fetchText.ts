/** Downloads a text. Throws an error for any status other than success. */
export async function fetchText(url: string, request?: RequestInit): Promise<string> {
  const response = await fetch(url, request);
  if (!response.ok) throw new Error(`status ${response.status}`);
  return response.text();
}
