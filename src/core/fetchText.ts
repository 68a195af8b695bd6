/** The text behind an address. Whatever is no good answer is an error. */
export async function fetchText(url: string, request?: RequestInit): Promise<string> {
  const response = await fetch(url, request);
  if (!response.ok) throw new Error(`status ${response.status}`);
  return response.text();
}
